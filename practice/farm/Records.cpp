/*
 * Counts feats towards the garden records and tells the client how many each record still needs.
 * CountFeat raises the records whose range holds the feat and pushes 3065 for those it has just
 * completed, while ShowRecords pushes the state of them all as 3066. Both go through LeftFor,
 * which sets the count kept in Farms::done against the target in the config table.
 */
#include "practice/farm/Records.h"

#include "data/config/Farm.h"
#include "practice/farm/Farm.h"

namespace Practice {
namespace {

/// All feats from the first to the last count for it.
struct Record {
  int id, first, last;
};
// Ranges may overlap, so one feat can move several records: 7001 counts for 101 and 104, and
// featHelp for 201, 202 and 203.
constexpr Record gardenRecords[]{{101, 7001, 7001},
                                 {102, 7002, 7002},
                                 {103, 7003, 7003},
                                 {104, 7001, 7006},
                                 {105, 7007, 7007},
                                 {106, 7008, 7008},
                                 {108, 7007, 7012},
                                 {109, 7013, 7013},
                                 {112, 7013, 7018},
                                 {201, featHelp, featHelp},
                                 {202, featHelp, featHelp},
                                 {203, featHelp, featHelp},
                                 {204, featSteal, featSteal},
                                 {301, 7020, 7022},
                                 {302, featOpenPlot, featOpenPlot},
                                 {303, featBestLand, featBestLand}};

// Goes below zero once more has been done than the target in column c asks for. Looking up a
// record without a count enters it with 0.
int LeftFor(Reply& reply, int record) {
  const FarmSecretRow& row = ModelManager::GetJsonModel(YRDefine::JSON::mansion_secret).GetInfoById(record);
  return std::atoi(row.c.c_str()) - reply.World<Farms>().done[record];
}

// A completed record carries an empty text instead of a number.
Bytes StateOf(Reply& reply, int record) {
  const int left = LeftFor(reply, record);
  return {I32(record), Text(left > 0 ? std::to_string(left) : "")};
}

}  // namespace

void CountFeat(Reply& reply, int feat, int times) {
  std::vector<Bytes> reached;
  for (const Record& record : gardenRecords) {
    if (feat < record.first || feat > record.last) continue;
    // Read before the count rises, so that a record is announced once, on the step that completes
    // it. With a target of 5 and 4 done, two more feats take what is left from 1 to -1 and it is
    // reported; later feats still add up, but silently.
    const bool wasOpen = LeftFor(reply, record.id) > 0;
    reply.World<Farms>().done[record.id] += times;
    if (wasOpen && LeftFor(reply, record.id) <= 0) reached.push_back(StateOf(reply, record.id));
  }
  if (!reached.empty()) reply.Push(3065, List32(reached));
}

void ShowRecords(Reply& reply) {
  std::vector<Bytes> rows;
  for (const Record& record : gardenRecords) rows.push_back(StateOf(reply, record.id));
  reply.Push(3066, List32(rows));
}

}  // namespace Practice
