/*
 * Instantiates the table name for the steps of the guide.
 */
#include "data/config/Guide.h"

#include "platform/tables/TableReader.h"

template struct TableName<Table<GuideStepRow>>;
