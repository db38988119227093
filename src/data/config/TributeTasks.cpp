/*
 * Emits the code of the tribute tasks' table name, with the table reader's header at hand.
 */
#include "data/config/TributeTasks.h"

#include "platform/tables/TableReader.h"

template struct TableName<YRDailyTaskJsonModel>;
