/*
 * Instantiates the table names of raid chapters, gates and dialogues explicitly.
 */
#include "data/config/Raid.h"

#include "platform/tables/TableReader.h"

template struct TableName<YRCopyDefineModel>;
template struct TableName<YRCopyLevelModel>;
template struct TableName<YRCopyDialogModel>;
