#pragma once

#include <array>
#include <string_view>

#include "define/Views.h"
#include "module/intrigues/Events.h"
#include "module/intrigues/PalaceRival.h"
#include "module/intrigues/Views.h"
#include "protocol/requests/PalaceFight.h"

class CZAVNode;

/// What the player may do to a rival before they fight, each for some silver and once a fight.
struct Intrigue {
  std::string_view kind, button;
  YRDefine::View window;
  const ParamKey<std::string>& victim;
  std::string_view succeeded;  // the event
  int message;                 // the system message that tells of it
};

inline constexpr std::array<Intrigue, 3> intrigues{{
    {"rumour", "btn_rumour", YRDefine::UIView::UITipsRumor, YRDefine::Param::rumour_player_name,
     YRDefine::Event::rumour_succ_callback, 1041},
    {"empoison", "btn_empoison", YRDefine::UIView::UITipsEmpoison, YRDefine::Param::empoison_player_name,
     YRDefine::Event::empoison_succ_callback, 1040},
    {"misunderstand", "btn_misunderstand", YRDefine::UIView::UITipsMisunderstand,
     YRDefine::Param::misunderstand_player_name, YRDefine::Event::misunderstand_succ_callback, 1042},
}};

/// Tells in a node what has happened to the victim.
void TellIntrigue(CZAVNode& place, const Intrigue& intrigue, const std::string& victim, float centreY);
