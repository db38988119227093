/*
 * Emits the code of the main-line tasks' table name, with the table reader's header at hand.
 */
#include "data/config/Tasks.h"

#include "platform/tables/TableReader.h"

template struct TableName<YRTaskDefineJsonModel>;
