#pragma once

#include "practice/Answers.h"

/// The garden records, and what counts for them: a crop by its item, or one of these.
namespace Practice {

constexpr int featHelp = 1, featSteal = 2, featOpenPlot = 3, featBestLand = 4;

void CountFeat(Reply& reply, int feat, int times = 1);
void ShowRecords(Reply& reply);

}  // namespace Practice
