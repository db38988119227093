#include "data/cache/YRAchievementCacheModel.h"
#include "data/config/Achievements.h"
#include "protocol/requests/Achievements.h"
#include "util/Screen.h"

/// The achievements of one category. The server tells which of them are finished before it replies.
class YRAchievementListLogic : public PagedList<const AchievementRow*> {
 protected:
  explicit YRAchievementListLogic(int type) : type(type) {}

 private:
  const int type;

  void RegisterCallback() override {
    OnMessage(YRBridge::SendQueryAchievementMessage_1221, &YRAchievementListLogic::OnAchievements);
    OnEvent(YRDefine::Event::OnAchievementUpdated, [this] {
      if (IsLoaded(0)) Refresh();
    });
  }

  void AskPage(int page) override {
    if (page == 0)
      YRBridge::SendQueryAchievementMessage_1221.Tagged(GetTag(), type);
    else
      ShowPage(page, {});
  }
  std::int16_t GetTag() const override { return static_cast<std::int16_t>(type); }

  /// Each list takes the reply of its own category, whether or not its tab is open.
  void OnAchievements(ZAVByteArray& pack) {
    const auto* reply = ReplyOf<YRBridge::AchievementMessage_1221>(pack);
    if ((reply ? reply->type : pack.GetExt()) != type || Awaited().empty()) return;
    SetKnownPages(1);
    ShowPage(0, reply ? ModelManager::GetJsonModel(YRDefine::JSON::achieve_events).GetAllItemsByType(type)
                      : Selection<AchievementRow>());
  }

  void FillCell(CZAVDataGrid& cell, const AchievementRow* const& achievement) override {
    const bool isFinished = YRCacheManager::GetAchievementCacheModel().IsFinished(achievement->aid, type);
    PartOf<CZAVSprite>(cell, "spt_points")
        ->SetSpriteFilePathRelative(
            fmt::format("MIRELOT_M_RES/image/achievement/points{}.png", isFinished ? "_done" : ""));
    SetText(cell, "atlas_label_achievement_point_nums", achievement->point);
    SetText(cell, "lbl_name", achievement->title);
    SetText(cell, "lbl_desc", achievement->tip);
    PartOf(cell, "spt_achievement_complish")->SetVisible(isFinished);
  }
};

REGISTER_LOGIC_AS(YRAchievementListLogic, YRPersonalListLogic, 1);
REGISTER_LOGIC_AS(YRAchievementListLogic, YRHeroListLogic, 2);
REGISTER_LOGIC_AS(YRAchievementListLogic, YRExperienceListLogic, 3);
REGISTER_LOGIC_AS(YRAchievementListLogic, YRHandbookListLogic, 4);
