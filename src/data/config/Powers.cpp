/*
 * Instantiates the table names of official powers and banquet grades explicitly.
 */
#include "data/config/Powers.h"

#include "platform/tables/TableReader.h"

template struct TableName<YRGuanquanJsonModel>;
template struct TableName<YRGuanquanExJsonModel>;
