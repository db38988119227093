/*
 * Instantiates the table name of the question library explicitly.
 */
#include "data/config/Questions.h"

#include "platform/tables/TableReader.h"

template struct TableName<YRQuestionLibJsonModel>;
