/*
 * Instantiates the table name of the timed practices explicitly.
 */
#include "data/config/Practice.h"

#include "platform/tables/TableReader.h"

template struct TableName<YRPracticeJsonModel>;
