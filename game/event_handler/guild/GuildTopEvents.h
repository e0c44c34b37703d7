/*
 * Declares the calls from a guild's page, from the screens around it and from the page of a player
 * without a guild. Most are bare requests to open something and carry no arguments. Those that
 * change something bring the entered values and the popup they came from, so that one call holds
 * all that the answer needs from the view.
 */
#pragma once
#include <string>
#include <vector>

#include "engine/core/Ref.h"
#include "game/Varek.h"

namespace Varek::Controller::Tutorial {
// Declared without its values, which is enough to pass it by value, since a scoped enum is an int
// unless told otherwise. Its definition must keep that underlying type, or the two declarations
// clash.
enum class MoviePattern;
}
namespace Varek::View::Guild {
class BaseGuildUserConfigurationPopupParts;
class GuildCreatingPopupParts;
}  // namespace Varek::View::Guild

// What a guild's page and its neighbours are told. They come one by one, as the championship's pages answer some.
namespace Varek::EventHandler::Guild {

class IGuildTopEventHandler {
 public:
  virtual void OnClickGuildConfigurationButton() = 0;
  virtual void OnClickGuildTacticsDescriptionButton() = 0;
  virtual void OnClickJoinInformationButton() = 0;
  virtual void OnClickGuildTitleHistoryButton() = 0;
  virtual void OnClickGuildContinuationRewardButton() = 0;
};

class IGuildMemberListEventHandler {
 public:
  virtual void OnClickGetGuildMemberList() = 0;
};

// Wherever a guild's name can be touched.
class IGuildInformationhEventHandler {
 public:
  virtual void OnClickGuildInformationButton(int guildDataId) = 0;
};

class IGuildGvgReplayEventHandler {
 public:
  virtual void OnClickGvgReplayButton() = 0;
};

class IGuildTutorialMovieListEventHandler {
 public:
  virtual void OnClickShowTutorialMovieList() = 0;
};

class IGuildTutorialMovieEventHandler {
 public:
  // Answers a choice of one movie, while IGuildTutorialMovieListEventHandler above only asks for
  // the list. A screen can thus offer the list without answering for its entries.
  virtual void OnClickTutorialMovieButton(Controller::Tutorial::MoviePattern tutorialMoviePattern) = 0;
};

// The player's own wishes, about guilds and their battles.
struct GuildUserSettings {
  bool isRearguardHope{}, isInvitationSearch{};
  int invitationGvgJoinType{}, invitationGuildRankType{};
  std::vector<int> invitationActionTypeArray;
  // The default thus restricts nothing. To index a list from 0, handle 0 first and then subtract
  // 1: slot 1 becomes index 0, whereas an unchecked 0 would become -1.
  int invitationGvgTimeType{};  // a slot from 1; 0: any
  bool isFrontRowChange{};
  int guildLanguageUserCode{}, guildCountryCode{};
};

class IGuildUserConfigEventHandler {
 public:
  virtual void OnClickShowGuildUserConfigPopup() = 0;
  // The settings come as a whole, so a field that the popup doesn't fill arrives as 0, false or
  // empty and looks like a choice.
  virtual void OnClickSetGuildUserConfigButton(const GuildUserSettings& settings,
                                               Ref<View::Guild::BaseGuildUserConfigurationPopupParts> popupView) = 0;
};

// The page of a player without a guild.
class INotAffiliationGuildEventHandler {
 public:
  virtual void OnClickShowGuildCreatingPopupButton() = 0;
  // The name and the comment have the same type, and so do the two codes. The compiler won't
  // notice a swap, so keep the order: name, comment, language, country.
  virtual void OnClickGuildCreateButton(const std::string& guildName, const std::string& subscriptionComment,
                                        int guildLanguageUserCode, int guildCountryCode,
                                        Ref<View::Guild::GuildCreatingPopupParts> popupView) = 0;
  virtual void OnClickShowNextRecommendGuildButton() = 0;
};

}  // namespace Varek::EventHandler::Guild

namespace Varek {
using EventHandler::Guild::IGuildGvgReplayEventHandler;
using EventHandler::Guild::IGuildInformationhEventHandler;
using EventHandler::Guild::IGuildMemberListEventHandler;
using EventHandler::Guild::IGuildTopEventHandler;
using EventHandler::Guild::IGuildTutorialMovieEventHandler;
using EventHandler::Guild::IGuildTutorialMovieListEventHandler;
using EventHandler::Guild::IGuildUserConfigEventHandler;
using EventHandler::Guild::INotAffiliationGuildEventHandler;
}  // namespace Varek
