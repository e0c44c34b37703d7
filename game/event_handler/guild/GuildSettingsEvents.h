/*
 * Carries the changes that leaders make to a guild from the buttons to whoever answers them. Basic
 * and recruiting settings each travel as one filled struct, along with the popup they were entered
 * in, while tactics and the push call's comment travel as bare text. A title passes through three
 * interfaces in turn: the configuration opens the list, the list names a title to confirm, and the
 * confirming popup sets it.
 */
#pragma once
#include <string>
#include <vector>

#include "engine/core/Ref.h"
#include "game/Varek.h"

namespace Engine {
class SceneObject;
}
namespace Varek::View::Common {
class PopupView;
}
namespace Varek::View::Guild {
class BasicConfigurationPopupParts;
class GvgPushCallConfigurationPopupParts;
class SubScriptionConfigurationPopupParts;
}  // namespace Varek::View::Guild

// What a guild's leaders change.
namespace Varek::EventHandler::Guild {

// Numbers start at 0, flags at false, and texts and lists empty. Nothing marks a field as left
// out, so the sender has to fill in the unchanged ones too.
struct GuildBasicSettings {
  std::string guildName, guildDescription;
  std::vector<int> gvgTypeArray;  // slots from 0
  int guildLanguageUserCode{}, guildCountryCode{};
  bool isStreamingPermission{}, isPublished{}, isStreaming{}, isRecording{};
};

// Whom the guild looks for.
struct GuildSubscriptionSettings {
  bool isAutoJoinAccept{}, isRecruit{};
  // Counts differently from gvgTypeArray above: the first entry is 1 here but 0 there, so the two
  // can't share index arithmetic.
  std::vector<int> actionArray;  // from 1
  int powerType{}, joinType{}, styleType{};
  std::string subscriptionComment;
};

class IGuildConfigurationEventHandler {
 public:
  virtual void OnClickShowConfigurationPopup(const std::string& pagePopUpName) = 0;
  virtual void OnClickChangeBasicConfigurationButton(const GuildBasicSettings& settings,
                                                     Ref<View::Guild::BasicConfigurationPopupParts> popupView) = 0;
  virtual void OnClickChangeSubscriptionConfigurationButton(
      const GuildSubscriptionSettings& settings, Ref<View::Guild::SubScriptionConfigurationPopupParts> popupView) = 0;
  virtual void OnClickShowGvgPushCallCommentPopup(const std::string& pagePopUpName) = 0;
  virtual void OnClickSetGvgPushCallComment(const std::string& comment,
                                            Ref<View::Guild::GvgPushCallConfigurationPopupParts> popupView) = 0;
  virtual void OnClickGuildTitleSelectButton() = 0;
};

class IGuildTacticsDescriptionEventHandler {
 public:
  virtual void OnClickShowTacticsPostingButton() = 0;
  virtual void OnClickHideTacticsPostingButton() = 0;
  virtual void OnClickWriteTacticsDescriptionButton(const std::string& tacticsDescription, Ref<SceneObject> view) = 0;
};

// The list of the guild's titles.
class IGuildTitleSelectEventHandler {
 public:
  // Only leads to the question. The title itself is set through IGuildSetTitleEventHandler, once
  // the popup has been answered.
  virtual void OnClickGuildSelectTitleConfirmPopupButton(int guildTitleMstId) = 0;
};

// The popup that asks about one of them. Id 0 takes the title off that is shown.
class IGuildSetTitleEventHandler {
 public:
  virtual void OnClickGuildSetTitleButton(int guildTitleMstId, Ref<View::Common::PopupView> popupView) = 0;
};

}  // namespace Varek::EventHandler::Guild

namespace Varek {
using EventHandler::Guild::IGuildConfigurationEventHandler;
using EventHandler::Guild::IGuildSetTitleEventHandler;
using EventHandler::Guild::IGuildTacticsDescriptionEventHandler;
using EventHandler::Guild::IGuildTitleSelectEventHandler;
}  // namespace Varek
