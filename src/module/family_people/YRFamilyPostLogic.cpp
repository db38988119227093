/*
 * Lets the player give a member another post: one logic tells who she is and which post she has,
 * the other lists the posts on offer. Both read the member from the parameter roleinfo_grant_job,
 * which the opener has to pass. After a confirmation the request goes out and the window closes
 * without waiting for the reply, which the list of members takes up.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "module/family/FamilyMembers.h"
#include "module/family/FamilyScreen.h"
#include "protocol/requests/Family.h"
#include "util/Screen.h"

namespace {

// The key ends in a 0 and the number of the post: 3 reads str_family_post_03.
std::string_view NameOfFamilyPost(int post) {
  return XMLManager::GetString(fmt::format("str_family_post_0{}", post));
}

}  // namespace

/// A member gets another post.
class YRFamilyPostLogic final : public ZAVUILogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVLabel> description{*this, "lbl_desc"};
  const YRBridge::FamilyMember member = YRUtils::Given(*this, Param::roleinfo_grant_job);

  void CustomInitializeAfterDataAndResLoaded() override {
    if (!member.role_name.empty())
      description->SetString(TextWith("str_family_02", member.role_name, NameOfFamilyPost(member.role_post)));
  }
};
REGISTER_LOGIC(YRFamilyPostLogic);

/// The posts below the player's own that the member doesn't have yet. The head can also step aside for her.
class YRFamilyPostListLogic final : public RowList<int> {
  const YRBridge::FamilyMember member = YRUtils::Given(*this, Param::roleinfo_grant_job);

  void RegisterCallback() override { OnRowClick("btn_set", &YRFamilyPostListLogic::OnPostClicked); }

  std::vector<int> Rows() override {
    using namespace YRFamilyUitls::FamilyPost;  // NOLINT
    const int own = YRCacheManager::GetLeagueCacheModel().GetLeaguePost();
    std::vector<int> posts;
    // A greater number is a lower post, so the first test leaves the posts below the player's own.
    // The head is let past it, which puts leader_1 on her list as well: choosing that hands the
    // family over.
    for (const int post : {leader_1, leader_2, lineal, collateral, normal})
      if ((post > own || own == leader_1) && post != member.role_post) posts.push_back(post);
    return posts;
  }

  void FillCell(CZAVDataGrid& cell, const int& post) override {
    PartOf<CZAVSprite>(cell, "spt_bg")
        ->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/misc_new/spt/family_bg_0{}.jpg", post));
    SetText(cell, "lbl_post", NameOfFamilyPost(post));
  }

  void OnPostClicked(const int& post) {
    YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString("str_family_03"),
                                       .names = {member.role_name, std::string(NameOfFamilyPost(post))},
                                       .answer = [this, post] {
                                         // The post is captured by value, because the row it came
                                         // from need not outlive the question. The request has to
                                         // go out before the window closes, as this logic belongs
                                         // to that window.
                                         Ask(YRBridge::SendFamilyPost_1371, post, member.role_name);
                                         ZAVLogicUtil::CloseLogic(GetRootLogic());
                                       }});
  }
};
REGISTER_LOGIC(YRFamilyPostListLogic);
