/*
 * Instantiates the table name of the achievements with the table reader included.
 */
#include "data/config/Achievements.h"

#include "platform/tables/TableReader.h"

template struct TableName<YRAchieveEventsJsonModel>;
