/*
 * Instantiates the table names for examiners and their dialogue lines.
 */
#include "data/config/Examiners.h"

#include "platform/tables/TableReader.h"

template struct TableName<YROfficialExaminerJsonModel>;
template struct TableName<YROfficialDialogJsonModel>;
