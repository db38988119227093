/*
 * Turns a gate's id and its award text into marked-up lines. Names get the colour of their
 * quality. The first two awards fill the marks of a template, and the others are appended after
 * commas.
 */
#include "module/raid/SweepTexts.h"

#include "common/Fields.h"
#include "common/Markup.h"
#include "common/Texts.h"
#include "data/cache/YRRaidCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "util/things/Awards.h"
#include "util/things/Cards.h"

namespace {

/// Each quality has its colour among the texts.
std::string InColourOf(int quality, std::string_view words) {
  return fmt::format("{}{}β", XMLManager::GetString(fmt::format("@{}", quality)), words);
}

// "C" awards find a card by two numbers, "D" awards an item by its id. Other kinds and unknown
// rows count as usual.
int QualityOfAward(const Fields& award) {
  constexpr int usual = 5;
  if (award[0] == "C") {
    const CardRow* card = YRUtils::FindCardRow(award.Number(1), award.Number(2));
    return card ? card->quality : usual;
  }
  if (award[0] == "D") {
    const ItemRow* item = ModelManager::GetJsonModel(YRDefine::JSON::item_define).Find(award[1]);
    return item ? item->quality : usual;
  }
  return usual;
}

}  // namespace

std::string ConvertMon2Format(int gateId) {
  const RaidGateRow* gate = YRRaidCacheModel::GetGateInfoByGateID(gateId);
  // An unknown gate gives an empty line.
  return gate ? TextWith("raid_fast_info_1", InColourOf(gate->f == 1 ? 6 : 7, gate->name)) : "";
}

std::string ConvertAwards2Format(std::string_view awards) {
  if (awards.empty()) return "";
  const Fields items{awards, ","};
  std::string line(XMLManager::GetString("raid_fast_info_2"));
  for (const std::string_view colour : {"$2", "$4"})
    line = YRHtmlUtils::ReplaceHtmlImage(line, colour, XMLManager::GetString(colour));
  // Only the second field goes in, so "x_120" gives "120". A text that isn't empty must therefore
  // hold two awards at least.
  line = FillMarks(line, {Fields{items[0], "_"}[1], Fields{items[1], "_"}[1]});
  // An award without a description is left out together with its comma.
  for (std::size_t i = 2; i < items.size(); ++i)
    if (const std::string name = YRUtils::ParserAwardDescByAwardConfig(items[i]); !name.empty())
      line += ", " + InColourOf(QualityOfAward(Fields{items[i], "_"}), name);
  return line;
}
