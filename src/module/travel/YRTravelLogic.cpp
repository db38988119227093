/*
 * Runs the travel map screen: it asks the server for a map, shows the progress on it and opens the
 * battle, the sweep or the drops for a tapped level. Requests go out through AskForMap; the reply
 * or a push leads to ShowMap, which feeds the strip first, then the page and then the head.
 * askedMap is what was requested and currentMap what is on show; they can differ while an answer
 * is awaited. selected belongs to the pop-up and is cleared with it.
 */
#include <algorithm>
#include <optional>

#include "common/NodeEffects.h"
#include "common/YRMusicManager.h"
#include "data/cache/GuideProgress.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/cache/YRStrengthAndEnergyCacheModel.h"
#include "data/config/Travel.h"
#include "define/Sounds.h"
#include "engine/graphics/Pictures.h"
#include "module/travel/TravelMap.h"
#include "module/travel/TravelParts.h"
#include "module/travel/TravelRoad.h"
#include "module/travel/TravelSeasons.h"
#include "module/travel/Views.h"
#include "protocol/requests/Travel.h"
#include "protocol/YRNetFactory.h"
#include "util/Guide.h"
#include "util/Screen.h"

/// The travel map: a country with its levels, and a strip of the countries that the player can look at. A tap
/// on a level asks what she wants there.
class YRTravelLogic final : public ZAVUILogicExtend, public TravelMap, public TravelScreen {
  BottomBarHere bar{*this};
  Child<CZAVSprite> country{*this, "spt_bg"}, title{*this, "spt_title"};
  Child<CZAVLabel> progress{*this, "lbl_progress"}, energy{*this, "lbl_energy"};
  Child<CZAVNode> hours{*this, "node_ploy_time_container"};
  Child<CZAVNode> popUp{*this, "node_pop"}, sweep{*this, "spt_sweep"}, sweepLine{*this, "spt_line"};

  int currentMap = 0;
  int askedMap = 0;  // by its number
  // Satisfied once a map is on show. Its request uses what askedMap holds at that moment, so a map
  // asked for earlier is not forgotten.
  Need journey{*this, [this] { return currentMap != 0; }, [this] { AskForMap(askedMap); }};
  std::optional<TravelPlace> selected;  // what the pop-up is about
  bool travelsOn = false;               // and so does the music

  static const auto& Maps() { return ModelManager::GetJsonModel(YRDefine::JSON::journeyMap); }
  static const TravelInfo& Progress() { return YRCacheManager::GetRoleInfoModel().GetTravelInfo(); }

  void RegisterCallback() override {
    OnMessage(YRBridge::SendTravelMapQuery_1187, &YRTravelLogic::OnMap);
    // While the answer to a map query may still come, the drawing is left to OnMap.
    OnMessage(YRBridge::Push::travel, [this] {
      if (!The<ReplyWait>().MayBeAnswered(YRBridge::SendTravelMapQuery_1187.id)) ShowMap();
    });
    Follow(&YRTravelLogic::FollowSeason);
    Follow(&YRTravelLogic::ShowEnergy);
    OnClick("RootView", &YRTravelLogic::HidePopUp);
    OnPopUpClick("spt_see", &YRTravelLogic::LookAtDrops);
    OnPopUpClick("spt_enter", &YRTravelLogic::EnterTravelSceneCallback);
    OnPopUpClick("spt_sweep", &YRTravelLogic::OpenSweepCallback);
    OnClick("btn_health", [this] {
      YRUtils::OpenCommonTipsLogic(this, this, XMLManager::GetString("tips_of_health"), "");
    });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    HidePopUp();
    YRMusicManager::PlayMusic(YRDefine::MusicType::travel_bgm);
    // Left at 0, askedMap would bring the player's own map and not the first one.
    if (YRNewUserGuideManager::GetIsInUserGuideState()) askedMap = Maps().GetFirstMapId();
  }

  void OnDestroy() override {
    if (!travelsOn) YRMusicManager::PlayMusic(YRDefine::MusicType::main_scene);
  }

  // The map.

  /// The one with the number 0 is the player's own.
  void AskForMap(int mapId) {
    askedMap = mapId;
    // The picture is prepared while the request is under way. As 0 is not the number of a picture,
    // the map in the cached progress is used for it.
    The<Pictures>().PaintAhead(PictureOf(mapId == 0 ? Progress().mapId : mapId));
    Ask(YRBridge::SendTravelMapQuery_1187, Maps().GetMapTypeByMapId(mapId), mapId);
  }
  static std::string PictureOf(int mapId) {
    return fmt::format("MIRELOT_M_RES/image/travel/map_bg/{}.jpg", mapId);
  }
  void ScrollToPageHandler(int mapId) override {
    HidePopUp();
    AskForMap(mapId);
  }

  // With map 3 on show and map 5 refused, askedMap goes back to 3, so that it names the map she is
  // looking at.
  void OnMap(ZAVByteArray& pack) {
    if (YRNetFactory::CheckMsgCode(pack))
      ShowMap();
    else if (currentMap != 0)
      askedMap = currentMap;                    // she has stayed there
    YRUtils::PostNewGuideJustWatchDoneEvent();  // after a refusal too: the guide only waits for an end
  }

  // Say the player's own map 7 is no longer listed and the strip falls back to 1. The last line
  // then asks for 1, which also sets askedMap to 1, so the next answer does not ask again.
  void ShowMap() {
    auto* const strip = FindLogic<TravelStrip>();
    auto* const page = FindLogic<TravelPage>();
    const bool isTold = Progress().mapId != 0;  // which may be pushed behind the reply
    if (!strip || !page || !isTold) return;
    strip->RenderViewHandler();
    // The strip may choose another map than the one in the progress, and what follows goes by its
    // answer.
    const int before = std::exchange(currentMap, strip->SelectMap(Progress().mapId));
    // The pop-up's place holds the old map's number, so it goes when the map changes. Drawing the
    // same map again leaves it open.
    if (currentMap != before) HidePopUp();
    const TravelMapRow* const map = Maps().GetMapItemDataById(currentMap);
    if (!map) return;
    page->RenderViewHandler(*map);
    // GetPloyOpenStatus tells what the page worked out in its RenderViewHandler, so the page has
    // to be drawn first.
    ShowHead(*map, page->GetPloyOpenStatus());
    // The season of the player's map is over. She goes to the map that is shown instead: its levels would
    // stay closed, and a tap on a chosen map asks for nothing.
    if (askedMap == 0 && currentMap != Progress().mapId) AskForMap(currentMap);
  }

  /// Its hours begin and end while the map is open.
  void FollowSeason() {
    const TravelMapRow* const map = Maps().GetMapItemDataById(currentMap);
    const auto* const page = FindLogic<TravelPage>();
    // The page keeps the state it was drawn with, so a difference from IsOpen means that the hours
    // have begun or ended since. ShowMap draws the new state, after which the two agree again.
    if (!map || !page || page->GetPloyOpenStatus() == TravelSeasons::IsOpen(*map)) return;
    HidePopUp();
    ShowMap();
  }

  void ShowHead(const TravelMapRow& map, bool isOpenNow) {
    country->SetSpriteFilePathRelative(PictureOf(map.cid));
    title->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/travel/title/{}.png", map.cid));
    hours->SetVisible(TravelSeasons::IsSeasonal(map));
    const auto closed = PartOf<CZAVLabel>(*hours, "lbl_ploy_time_1");
    const auto open = PartOf<CZAVLabel>(*hours, "lbl_ploy_time_2");
    closed->SetVisible(!isOpenNow);
    open->SetVisible(isOpenNow);
    (isOpenNow ? open : closed)
        ->SetString(ModelManager::GetJsonModel(YRDefine::JSON::journeyMapTime).GetActivitySploytime(map.cid));
    const auto& levels =
        ModelManager::GetJsonModel(YRDefine::JSON::journeyLevel).GetAllLevelListByMapId(map.cid);
    // If 3 of 8 levels have isPass at 1, the text is given 3 and 8. Levels missing from the
    // progress count as not passed.
    const auto passed = std::ranges::count_if(
        levels, [&](const TravelLevelRow* level) { return CheckIsPassHandler(map.cid, level->lid); });
    progress->SetString(TextWith("rate", passed, levels.size()));
    ShowEnergy();
  }

  void ShowEnergy() {
    energy->SetString(fmt::format("{}/{}", YRCacheManager::GetStrengthAndEnergyCacheModel().GetCurJingli(),
                                  YRCacheManager::GetRoleInfoModel().GetMaxJingliValue()));
  }

  // What the player wants on a level.

  void TravelItemClickHandler(const TravelLevelRow& level, const Touch& touch) override {
    // This clears selected and stops an earlier movement, so it must come before both are set
    // anew.
    HidePopUp();
    selected = {currentMap, level.lid};
    TravelRoad::PaintAhead(currentMap);
    const bool canSweep = Progress().sweep == 1 && CheckIsPassHandler(currentMap, level.lid);
    sweep->SetVisible(canSweep);
    sweepLine->SetVisible(canSweep);

    const Point finger = GetView()->ConvertToNodeSpace(touch.position);
    constexpr float half = 100;
    // The pop-up's position keeps 100 from both sides: in a view 640 wide, a tap at 30 becomes 100
    // and one at 600 becomes 540. The view must be at least 200 wide, since std::clamp needs a
    // lower bound that is not above the upper one.
    popUp->SetPosition(std::clamp(finger.x, half, GetView()->GetContentSize().width - half), finger.y);
    popUp->SetRotation(-60);
    popUp->SetScale(0.1F);
    popUp->SetVisible(true);
    // The guide hears of the pop-up when the movement is over. HidePopUp stops the movement, so
    // one that was closed early sends nothing.
    popUp->RunAction(
        Sequence(ScaleTo(0.1, 1), RotateTo(0.1, 0), [] { YRUtils::PostNewGuideJustWatchDoneEvent(); }));
  }

  void HidePopUp() {
    popUp->StopAllActions();
    popUp->SetVisible(false);
    selected.reset();
  }

  void OnPopUpClick(std::string_view node, void (YRTravelLogic::*act)(const TravelPlace&)) {
    OnClick(node, [this, act] {
      YRUtils::PlayClickMusicEffect();
      if (!selected) return;
      // Copied before HidePopUp resets selected, and act works with a reference to this copy. A
      // second tap finds nothing selected and does nothing.
      const TravelPlace place = *selected;
      HidePopUp();
      (this->*act)(place);
    });
  }

  void LookAtDrops(const TravelPlace& place) {
    YRUtils::OpenOver(*this, YRDefine::UIView::UITravelLookDrop,
                      YRDefine::Param::curr_look_travel_info(place));
  }

  // What the view of the drops calls too.

  bool CheckIsPassHandler(int /*mapId*/, int levelId) const override {
    const auto level = Progress().gateInfo.find(levelId);
    return level != Progress().gateInfo.end() && level->second.isPass == 1;
  }

  /// A festival may have ended while she made up her mind.
  bool CheckIsOpen(const TravelPlace& place) {
    const TravelMapRow* const map = Maps().GetMapItemDataById(place.mapId);
    // A place whose map is not in the configuration goes through as open.
    if (!map || TravelSeasons::IsOpen(*map)) return true;
    YRUtils::ShowNotice("travel_activity_not_open");
    // Draws the map again at once if its state has changed, so that the signs agree with the
    // notice.
    FollowSeason();
    return false;
  }

  void EnterTravelSceneCallback(const TravelPlace& place) override {
    if (!CheckIsOpen(place)) return;
    // Set before she leaves, because OnDestroy reads it to decide whether the music of the main
    // scene comes back.
    travelsOn = true;
    YRUtils::LeaveFor(*this, UIView::UITravelDetail, Param::curr_challenge_travel_info(place));
  }

  void OpenSweepCallback(const TravelPlace& place) override {
    if (!CheckIsOpen(place)) return;
    YRUtils::OpenOver(*this, YRDefine::UIView::UITravelSweep, YRDefine::Param::curr_sweep_travel_info(place));
  }
};
REGISTER_LOGIC(YRTravelLogic);
