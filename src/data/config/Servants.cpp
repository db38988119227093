/*
 * Emits the code of both servant table names here, where the table reader's header is included.
 */
#include "data/config/Servants.h"

#include "platform/tables/TableReader.h"

template struct TableName<Table<ServantJobRow>>;
template struct TableName<Table<TradeLevelRow>>;
