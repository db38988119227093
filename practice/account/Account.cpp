/*
 * Answers the web pages through which the client registers, logs in and creates a role, all for
 * the one player of this run. Registering only clears `hasRole`; each login page goes through
 * `LoggedIn`, which stores a session id in the world and sends the servers' addresses with a flag
 * for whether a role exists. `CreateRole` sets `hasRole` again and starts the newcomer. Fields
 * whose values a page does not use are named to `Skip`.
 */
#include <nlohmann/json.hpp>

#include "practice/Pages.h"
#include "practice/player/Newcomer.h"
#include "practice/session/Session.h"
#include "practice/World.h"

/// The account web server and the game web server: every account and password is right. A new account has no
/// role yet.
namespace Practice {
namespace {

void SkipBuild(WebRequest& request) { request.Skip({"pModel", "pVer", "pChannel", "pExt"}); }
void SkipDevice(WebRequest& request) { request.Skip({"pOPR", "pDevice", "pMac"}); }

std::string LoggedIn(WebRequest& request, const std::string& passport) {
  SkipBuild(request);
  SkipDevice(request);
  const auto& addresses = request.World<Addresses>();
  // Passport "guest" gives "session of guest". The same string goes into the world's `Session` and
  // out as `g_session`, so both sides hold one id.
  const std::string session = "session of " + passport;
  request.World<Session>().id = session;
  const bool hasRole = request.World<Player>().hasRole;
  const nlohmann::json login{
      {"cdn_url", "http://" + addresses.web + "/cdn/"},
      {"conn_cs", addresses.chat},
      {"conn_gs", addresses.game},
      {"conn_web", addresses.web},
      {"g_operator", "1"},
      {"g_passport", passport},
      {"g_role_flag", hasRole ? "1" : "0"},
      {"g_serverid", request.Field("pSID")},
      {"g_session", session},
      {"g_type", "1"},
      {"isNotOpenImprest", "0"},
      {"isReport", "0"},
      {"notify_url", "http://" + addresses.web + "/notify"},
      {"qzoneid", "1"},
      {"serverOpen", "2024-01-01 10:00:00"},
      {"serverOpenWeeks", "20"},
      {"version_ploy", "1"},
      {"version_ploy_page", "1"},
  };
  return Success(login.dump());
}

std::string CreateRole(WebRequest& request) {
  auto& player = request.World<Player>();
  player.name = request.Field("roleName");
  // Whatever is not "1", an empty field too, becomes 0.
  player.gender = request.Field("gender") == "1" ? 1 : 0;
  player.hasRole = true;
  // Name, gender and `hasRole`, set above, are among what `BeginAnew` carries over when it resets
  // a player.
  Newcomer::Begin(*request.world);
  request.Skip({"srt", "encret", "device", "mac", "model", "source", "cpaId"});
  return Success("");
}

// The quotation marks inside the raw string are sent too, which makes the payload a JSON string,
// with "#" between the names.
std::string FindName(WebRequest& request) {
  request.Skip({"srt", "encret"});
  // Ten for boys, then those for girls.
  return Success(R"("明远#子安#云起#长风#景行#怀瑾#知秋#松年#修竹#若谷#明珠#素音#白莲#云溪#采薇#疏影")");
}

const Pages accountPages{
    {"*/register.do",
     [](WebRequest& request) {
       SkipBuild(request);
       SkipDevice(request);
       request.Skip({"pPort", "pWord", "pWordRe", "pEmail"});
       // The next login thus sends `g_role_flag` "0". No session is made here.
       request.World<Player>().hasRole = false;
       return Success("");
     }},
    {"*/login.do",
     [](WebRequest& request) {
       request.Skip({"pWord"});
       return LoggedIn(request, request.Field("pPort"));
     }},
    {"*/trial.do",
     [](WebRequest& request) {
       request.Skip({"m"});
       return LoggedIn(request, request.Field("pPortTry"));
     }},
    {"*/trialBind.do",
     [](WebRequest& request) {
       request.Skip({"m", "pWord", "pPortTry"});
       // The session is named after the account in `pPort`, no longer after the trial's
       // `pPortTry`.
       return LoggedIn(request, request.Field("pPort"));
     }},
    {"*/trialRegAndBind.do",
     [](WebRequest& request) {
       request.Skip({"m", "pWord", "pWordRe", "pEmail", "pPortTry"});
       return LoggedIn(request, request.Field("pPort"));
     }},
    {"*/game/interface/role.do",
     [](WebRequest& request) {
       SkipBuild(request);
       // Whatever `m` holds besides "create" gets the list of names.
       return request.Field("m") == "create" ? CreateRole(request) : FindName(request);
     }},
};

}  // namespace
}  // namespace Practice
