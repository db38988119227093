/*
 * Plays the entrance of a new card or item as a chain in which each step starts the next: a short
 * timer calls `Start`, which fills and grows the card, then come `DropTitle` and `WaitForTap`.
 * Only the last of these lets the root take touches, so a tap cannot cut the animation short. A
 * tap and an award that cannot be shown both end in `Dismiss`, which releases the touch lock,
 * closes the screen and sends the event that reports the end.
 */
#include "common/Fields.h"
#include "common/ScreenStack.h"
#include "common/YRMusicManager.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "define/Events.h"
#include "define/Logics.h"
#include "define/Sounds.h"
#include "define/Values.h"
#include "engine/actions/Actions.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/LogicManager.h"
#include "module/windows/Events.h"
#include "util/Guide.h"
#include "util/screens/TaskIcon.h"
#include "util/things/Awards.h"
#include "util/things/Cards.h"
#include "util/ui/cards/CardFace.h"

/// A new card, or an item like one, grows out of the middle while the whole game holds still. A tap ends it,
/// and the screen that opened it goes on.
class YRAcquireCardLogic final : public ZAVUILogicExtend {
  TouchLock touch{*this};
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> root{*this, "RootView"}, card{*this, "datagrid_role_info"};
  Child<CZAVNode> lightRing{*this, "spt_light_ring"}, tapMark{*this, "spt_go"};
  Child<CZAVNode> descriptionBack{*this, "spt_desc_bg"};
  Child<CZAVLabel> description{*this, "lbl_desc"};
  Child<CZAVSprite> title{*this, "spt_acquire_card"};
  const std::string awardCode = YRUtils::Given(*this, YRDefine::Param::acquire_card_info);
  // Built from `awardCode` and therefore declared after it, as members are initialised in the
  // order of declaration. Field 0 is the kind of award, field 1 the id and, for a card, field 2
  // its type.
  const Fields award{awardCode, "_"};

  void RegisterCallback() override {
    touch.Lock();  // before this screen is among the live ones, so that it stays free itself
    OnClick("RootView", &YRAcquireCardLogic::Dismiss);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    for (Child<CZAVNode>* node : {&card, &descriptionBack, &lightRing, &tapMark}) (*node)->SetVisible(false);
    description->SetVisible(false);
    title->SetVisible(false);
    root->SetIsRespondTouch(false);
    YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_004_Success);
    After(Seconds(1.0 / 15), &YRAcquireCardLogic::Start);
  }

  // What it shows.

  void Start() {
    const bool isShown = award[0] == YRDefine::awardType::Card   ? ShowCard()
                         : award[0] == YRDefine::awardType::Prop ? ShowItem()
                                                                 : false;
    // Newer than the tables: the opener goes on without it.
    if (!isShown) return Dismiss();
    card->SetScale(0.1F);
    card->SetVisible(true);
    card->RunAction(Sequence(BounceOut(ScaleTo(0.6, 1)), Delay(0.1), [this] { DropTitle(); }));
  }

  bool ShowCard() {
    const int type = static_cast<int>(award.Number(2));
    const CardRow* row = YRUtils::FindCardRow(award.Number(1), type);
    if (!row) return false;
    // A model made from the table row just for this picture, at level 1; the player's own cards
    // are not consulted.
    const auto fresh = std::make_shared<YRCardItemModel>();
    fresh->SetCardID(row->cid);
    fresh->SetCardType(type);
    fresh->SetCardLevelForCopy(1);
    fresh->PrepareCardConfig(*row);
    YRUIUtils::SetInfoInCardInfoNode(*card, fresh);
    description->SetString(row->desc);
    return true;
  }

  bool ShowItem() {
    const ItemRow* item = ModelManager::GetJsonModel(YRDefine::JSON::item_define).Find(award[1]);
    if (!item) return false;
    title->SetSpriteNameUsingBatch("spt_acquire_prop.png");
    // The shift is relative to where the title stands, so a second call would move it again;
    // `Start` runs this once.
    title->SetPosition(title->GetPosition() - Point{0, 100});
    YRUIUtils::SetTreasureFragmentInfo(*card, *item);
    description->SetString(item->desc);
    return true;
  }

  // How it comes in.

  void DropTitle() {
    description->SetVisible(true);
    descriptionBack->SetVisible(true);
    title->SetVisible(true);
    title->SetScale(3);
    title->RunAction(Sequence(BounceOut(ScaleTo(0.3, 1)), [this] { WaitForTap(); }));
    lightRing->SetVisible(true);
    lightRing->SetScale(1.5F);
    lightRing->RunAction(RepeatForever(RotateBy(5, 360)));
  }

  void WaitForTap() {
    // Reached about 1.07 seconds after loading: 0.07 for the timer, 0.6 for the card to grow, 0.1
    // of pause and 0.3 for the title.
    YRUtils::PostNewGuideJustWatchDoneEvent();
    root->SetIsRespondTouch(true);
    tapMark->SetVisible(true);
    tapMark->RunAction(RepeatForever(Sequence(ScaleTo(0.2, 1.2F), ScaleTo(0.2, 1))));
  }

  void Dismiss() {
    touch.Unlock();
    ZAVLogicUtil::CloseLogic(this);
    // While the fight's result screen exists, its own event is sent whatever the award was.
    // Otherwise the kind decides, and an unknown kind ends with the prop event, so that a close is
    // reported in that case too.
    ZAVAppUtil::CreateAndSendUserDefinedEvent(
        LogicManager::FindLogic(YRDefine::Logic::YRFightWinLogic) ? YRDefine::Event::fightWinCard
        : award[0] == YRDefine::awardType::Card ? YRDefine::Event::playAcquireCardCompleteEvent
                                                : YRDefine::Event::playAcquirePropCompleteEvent);
  }
};
REGISTER_LOGIC(YRAcquireCardLogic);
