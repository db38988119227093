/*
 * Emits the code of the team places' table name, with the table reader's header at hand.
 */
#include "data/config/TeamPlaces.h"

#include "platform/tables/TableReader.h"

template struct TableName<YRPosConfigModel>;
