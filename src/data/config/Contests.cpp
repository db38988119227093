/*
 * Instantiates the table names for scratch prizes, quiz times and trials.
 */
#include "data/config/Contests.h"

#include "platform/tables/TableReader.h"

template struct TableName<YRPloyGgkJsonModel>;
template struct TableName<YRQuestionConfigJsonModel>;
template struct TableName<YRExpCopyLevelJsonModel>;
