/*
 * Shows one deed of the couple in a window. The deed is looked up by the key in the window's
 * parameter; its picture and title appear at once, and the request goes out in the same step. The
 * outcome is written when the reply arrives, and a failed request closes the window.
 */
#include <algorithm>

#include "common/NodeEffects.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/config/Marriage.h"
#include "module/marriage/MarriageNotice.h"
#include "module/marriage/MarriageWords.h"
#include "module/marriage/TwoHearts.h"
#include "protocol/requests/Marriage.h"
#include "util/Screen.h"

/// The couple does something together: a picture of it, and then how it went.
class YRMarriageLoversInteractionLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const TwoHearts::Deed& deed = Find(YRUtils::Given(*this, Param::marriage_operate_param).type);
  Child<CZAVNode> effect{*this, "node_effect"}, words{*this, "node_words"};
  Child<CZAVSprite> picture{*this, "spt_card"};
  Child<CZAVLabel> title{*this, "lbl_deed"};
  Child<CZAVFormatLabel> content{*this, "node_content"};

  static const TwoHearts::Deed& Find(std::string_view key) {
    const auto found = std::ranges::find(TwoHearts::deeds, key, &TwoHearts::Deed::key);
    // A key that matches no deed gives the first one, so the reference held in deed is bound
    // either way. This needs a table with at least one entry.
    return found == TwoHearts::deeds.end() ? TwoHearts::deeds.front() : *found;
  }

  void RegisterCallback() override {
    OnClick("btn_ok", [this] { ZAVLogicUtil::CloseLogic(this); });
    // The picture would tell of an evening that never was.
    OnReply(YRBridge::SendMarriageInteract_1260, &YRMarriageLoversInteractionLogic::OnDone,
            [this] { ZAVLogicUtil::CloseLogic(this); });
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    const auto* row = ModelManager::GetJsonModel(YRDefine::JSON::marriage_interact).GetItemInfoById(deed.id);
    if (row) title->SetString(row->name);
    picture->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/misc/marriage_{}_card.jpg", deed.key));
    YRUtils::PopIn(*effect);
    if (deed.cost == TwoHearts::Cost::Nothing)
      Ask(YRBridge::SendMarriageInteract_1260, deed.id);
    else
      Ask(YRBridge::SendPaidInteract_1260, deed.id);
  }

  void OnDone(const YRBridge::MarriageInteract_1260& done) {
    const InteractAward award = YRMarriageInteractJsonModel::ParseAwardByStr(done.interactive_award);
    const std::string partner = YRCacheManager::GetMarriageCacheModel().GetMyCouple(),
                      intimacy(award.intimacy), experience(award.experience);
    // The values go in by order. Message 1037 takes six, the partner being the first two, and the
    // others take five; with five, the intimacy would land where the second name belongs.
    constexpr int moustache = 1037;  // whose words name the partner twice
    if (deed.message == moustache)
      ShowWords(*content, deed.message, {partner, partner, intimacy, experience, partner, experience});
    else
      ShowWords(*content, deed.message, {partner, intimacy, experience, partner, experience});
    words->SetVisible(true);
  }
};
REGISTER_LOGIC(YRMarriageLoversInteractionLogic);
