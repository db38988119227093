#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>

#include "common/ServerTime.h"
#include "data/cache/YRBagCacheModel.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Items.h"
#include "engine/nodes/CZAVParticleNode.h"
#include "module/bag/BagRoom.h"
#include "module/draws/Doors.h"
#include "module/draws/DrawShow.h"
#include "module/draws/Views.h"
#include "module/mall/Purchase.h"
#include "protocol/requests/Items.h"
#include "protocol/requests/Mall.h"
#include "protocol/requests/Selection.h"
#include "util/Guide.h"
#include "util/payment/FreeVisits.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/Meters.h"
#include "util/ui/Prices.h"

namespace {

using namespace YRDefine::xuanxiuType;

constexpr std::array doors{normal, good, perfect};
constexpr int fourStarToken = 6200, fiveStarToken = 6201;

const MallRow& VisitAt(int door) {
  return ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define)[YRUtils::GoodForVisit(door)];
}

/// Milliseconds; 0 when there is nothing to wait for.
std::int64_t TimeLeft(int door) {
  return std::max<std::int64_t>(0, YRUtils::GetFreeVisitTime(door) - YRUtils::GetCurrServerTime());
}

/// The first visit through the better doors brings five stars for certain.
bool PromisesFiveStars(int door) {
  const auto& role = YRCacheManager::GetRoleInfoModel().table;
  const bool wasFreeAgain = YRUtils::GetFreeVisitTime(door) > 0 && TimeLeft(door) == 0;
  return !wasFreeAgain &&
         ((door == good && role.isFirstXuanxiu5Stars) || (door == perfect && role.isFirstXuanxiu5Stars2));
}

std::string WaitInWords(std::int64_t milliseconds) {
  constexpr double day = 86'400'000;
  const double days = static_cast<double>(milliseconds) / day;
  if (days < 1) return TextWith("xuanxiu_free_hour", YRUtils::GetCDTimeStr(milliseconds));
  const double rounded = std::round(days * 10) / 10;
  return rounded == 1 ? std::string(XMLManager::GetString("xuanxiu_free_one_day"))
                      : TextWith("xuanxiu_free_day", rounded);
}

}  // namespace

/// The selection of new companions. Each of three doors opens for nothing once in a while, and for yuanbao at
/// any time.
class YRXuanxiuMainLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  HiddenTaskIcon taskIcon{*this};
  DrawShow show{*this};
  Need prices{*this, YRBridge::SendRebateQuery_1165};
  int visited = normal;  // the door whose answer is awaited

  void RegisterCallback() override {
    using namespace YRDefine;
    OnClick("btn_select_", [this](CZAVNode& door) { EnterXuanxiuHandler(door.GetNodeName().back() - '0'); });
    OnClick("spt_star", [this] { YRUtils::LeaveFor(*this, UIView::star_list); });
    OnClick("btn_exchangeFragment", [this] { YRUtils::LeaveFor(*this, UIView::UICefeng); });
    OnClick("btn_tujian", [this] { YRUtils::LeaveFor(*this, UIView::UITuJian); });
    Follow(&YRXuanxiuMainLogic::ShowPurse);
    Follow(&YRXuanxiuMainLogic::InitView);
    OnReply(YRBridge::SendSelection_1141,
            [this](const YRBridge::Selection_1141& selection) { Reveal(visited, selection.card); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    for (const int door : doors) ShowGate(*PartOf(DoorNode(door), "gate"), door);
    Every(1s, &YRXuanxiuMainLogic::InitView);
    After(0.3, &YRXuanxiuMainLogic::ScatterStars);
    FindNode("spt_circle")->RunAction(RepeatForever(RotateBy(15, 360)));
  }

  void ScatterStars() {
    for (const Point place : {Point{200, 330}, Point{450, 330}, Point{320, 600}}) {
      const auto stars =
          CZAVParticleNode::CreateFromPlistRelativePath("MIRELOT_M_RES/image/partile/stars.plist");
      stars->SetRemovedAtEnd(true);
      AddCentred(*GetView(), stars, place);
    }
  }

  void ShowPurse() {
    const auto held = [](int item) { return YRCacheManager::GetItemBagDataModel().GetItemCount(item); };
    YRUIUtils::UpdateCommonDataGridValue(*FindNode("node_yb"),
                                         YRCacheManager::GetRoleInfoModel().GetYuanbaoNum());
    YRUIUtils::UpdateCommonDataGridValue(*FindNode("node_4star"), held(fourStarToken));
    YRUIUtils::UpdateCommonDataGridValue(*FindNode("node_5star"), held(fiveStarToken));
  }

  // The doors.

  CZAVNode& DoorNode(int door) const { return *FindNode(fmt::format("btn_select_{}", door)); }

  /// Whenever something has changed, and each second: the time left is always that of the server's clock.
  void InitView() {
    for (const int door : doors) {
      CZAVNode& node = DoorNode(door);
      const bool isFree = YRUtils::IsVisitFree(door);
      PartOf(node, "ani_select")->SetVisible(isFree);
      PartOf(node, "lbl_free")->SetVisible(isFree);
      PartOf(node, "node_cost")->SetVisible(!isFree);
      ShowCost(node, YRUIUtils::PriceOf(VisitAt(door)));
      PartOf(node, "spt_first")->SetVisible(PromisesFiveStars(door));
      const std::int64_t left = TimeLeft(door);
      const std::string visits =
          door == normal ? TextWith("draw_visits", fmt::format("{}/{}", YRUtils::GetFreeVisitsLeft(),
                                                               YRUtils::GetFreeVisitsADay()))
                         : "";
      SetText(node, "lbl_cd", left > 0 ? WaitInWords(left) : visits);
    }
  }

  /// In the middle of its plate, alone or beside the usual price.
  static void ShowCost(CZAVNode& door, const Price& price) {
    constexpr float besideOffer = 12, alone = 68;
    YRUIUtils::ShowPrice(door, price);
    PartOf(door, "node_cost")->SetPosition(price.offer ? besideOffer : alone, 0);
  }

  void EnterXuanxiuHandler(int door) {
    if (door < normal || door > perfect) return;
    if (!BagRoom::IsThereFor()) return BagRoom::AskForMore(*this);
    if (YRUtils::IsVisitFree(door)) {
      visited = door;
      return Ask(YRBridge::SendSelection_1141, door);
    }
    const MallRow& visit = VisitAt(door);
    YRUtils::OpenConfirmBuyLogic(
        *this,
        {.text =
             [&visit] { return TextWith("html_format_content_xuanxiu", YRUIUtils::PriceOf(visit).ToPay()); },
         .note =
             [&visit] {
               const int held = YRCacheManager::GetItemBagDataModel().GetItemCount(visit.id);
               return held > 0 ? TextWith("draw_held", held) : "";
             },
         .stands = [door] { return !YRUtils::IsVisitFree(door); },
         .overNotice = "draw_free_again",
         .answer =
             [this, door, &visit] {
               Mall::Buy(*this, visit, 1, [this, door](const std::string& card) { Reveal(door, card); });
             }});
  }

  void Reveal(int door, const std::string& card) {
    show.Play(door, card, [this, card] {
      YRUtils::PlayAcquireCardHandler(card, this);
      YRUtils::PostNewGuideJustWatchDoneEvent();
    });
  }
};
REGISTER_LOGIC(YRXuanxiuMainLogic);
