/*
 * Instantiates the table name of the buffs with the table reader included.
 */
#include "data/config/Buffs.h"

#include "platform/tables/TableReader.h"

template struct TableName<YRBuffJsonModel>;
