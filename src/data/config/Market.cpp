/*
 * Instantiates the table name of the mansion's market goods explicitly.
 */
#include "data/config/Market.h"

#include "platform/tables/TableReader.h"

template struct TableName<YRMansionMallJsonModel>;
