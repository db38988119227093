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
    OnReply(YRBridge::SendQueryAchievementMessage_1221, [] {});
    OnMessage(YRBridge::Push::achievementsFinished, &YRAchievementListLogic::Renew);
  }

  /// Without a spinner: the other tabs can be opened meanwhile.
  void AskPage(int page) override {
    if (page == 0)
      AskQuietly(YRBridge::SendQueryAchievementMessage_1221, type);
    else
      ShowPage(page, {});
  }

  /// Each list takes the reply of its own category, whether or not its tab is open.
  void OnAchievements(const YRBridge::AchievementMessage_1221& reply) {
    if (reply.type != type || !IsAwaiting()) return;
    SetKnownPages(1);
    ShowPage(0, ModelManager::GetJsonModel(YRDefine::JSON::achieve_events).GetAllItemsByType(type));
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
