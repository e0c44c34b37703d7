/*
 * Keeps the last valid link for a host and opens the screen that it names. SetUrl stores a link
 * after Validate, CanDispatch tells whether the player may follow it yet, and Dispatch hands a
 * copy to Execute, which drops the stored one and moves. Execute checks neither again, so both
 * must have been asked before.
 */
#include "game/util/url_scheme/SchemeDispatcher.h"

#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/guild/GuildTopInitialData.h"
#include "game/event_handler/profile/ProfileTopInitialData.h"
#include "game/model/user/UserModel.h"

namespace Varek::Util::UrlScheme {
namespace {

// A missing key gives whenMissing, but a value that can't be parsed gives 0.
int NumberOf(const LinkQuery& query, const char* key, int whenMissing) {
  return query.contains(key) ? ParseInt(query.at(key)).value_or(0) : whenMissing;
}

// The title is no screen to stay on when the move is refused.
void Open(SceneType scene, const BaseInitialData& data = {}) {
  const bool isTitle = CurrentScreen::SceneName() == NameOf(SceneType::Login);
  CurrentScreen::GoTo(std::string(NameOf(scene)), data, [isTitle, from = CurrentScreen::Get()] {
    // Goes home only if the title is still the same screen, so a move made in the meantime isn't
    // undone.
    if (isTitle && from && CurrentScreen::Get() == from) CurrentScreen::GoTo(SceneType::Mypage);
  });
}

}  // namespace

void SchemeDispatcher::Disable() {
  enabled = false;
  param.clear();
}

void SchemeDispatcher::SetUrl(const std::string& linkHost, const LinkQuery& linkParam) {
  // A link for another host also drops the one held here.
  if (linkHost != host) return Disable();
  if (!Validate(linkParam)) {
    Log::Warning("URLパラメータが正しくありません。");
    return Disable();
  }
  enabled = true;
  param = linkParam;
}

bool TransitionSceneSchemeDispatcher::CanDispatch() const {
  if (!Enabled()) return false;
  const auto user = UserModelRepository::GetOwn();
  return user && !user->IsTutorial();
}

bool TransitionSceneSchemeDispatcher::Validate(const LinkQuery& paramDict) const {
  if (!paramDict.contains(pageNameKey)) return false;
  const std::string& page = paramDict.at(pageNameKey);
  return page == pageNameGuildTop || page == pageNameProfileTop || page == pageNameGvgEventTop;
}

void TransitionSceneSchemeDispatcher::Execute(const LinkQuery& paramDict) {
  // This comes before the move, so that the link is followed once. It clears param, so paramDict
  // must not refer to that.
  Disable();
  const std::string& page = paramDict.at(pageNameKey);
  if (page == pageNameGuildTop) {
    Open(SceneType::GuildTop, Controller::Guild::GuildTopInitialData{.guildDataId = NumberOf(paramDict, "gid", 0)});
  } else if (page == pageNameProfileTop) {
    // The own user is read even when uid is given, so there must be one; CanDispatch sees to that.
    const int userId = NumberOf(paramDict, "uid", UserModelRepository::GetOwn()->userId);
    Open(SceneType::ProfileTop, Controller::Profile::ProfileTopInitialData{.userId = userId});
  } else if (page == pageNameGvgEventTop) {
    Open(SceneType::GvgEventTop);
  }
}

}  // namespace Varek::Util::UrlScheme
