/*
 * Instantiates the table names of cook levels and recipes explicitly.
 */
#include "data/config/Kitchen.h"

#include "platform/tables/TableReader.h"

template struct TableName<YRCookLvExpModel>;
template struct TableName<YRCookBookJsonModel>;
