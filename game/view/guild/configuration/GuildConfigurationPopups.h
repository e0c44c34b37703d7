/*
 * Three popups let a guild's settings be edited, and all three share one path for sending them. A
 * change button finds its popup among its parents, asks it for Settings(), and calls one handler
 * operation with those settings and the popup itself. The handler thus holds the popup and can
 * send a complaint back through its public message methods. The base class holds what the three
 * have in common: the comment field with its counter and error text, and the close button.
 */
#pragma once
#include "engine/ui/control/Dropdown.h"
#include "game/event_handler/guild/GuildSettingsEvents.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/guild/GuildActionTypes.h"
#include "game/view/guild/configuration/GuildInputFields.h"
#include "game/view/guild/configuration/GuildTimeGrid.h"

namespace Varek::Model::Guild {
class GuildModel;
}

// In which a guild's leaders change its settings. Each opens with the guild's Ptr<GuildModel>. The screen judges what
// was written, and says here what is wrong with it.
namespace Varek::View::Guild {

using EventHandler::Guild::GuildBasicSettings;
using EventHandler::Guild::GuildSubscriptionSettings;

class BaseGuildConfigurationPopup : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;
  // Pure, because each popup has other controls to fill. GuildModel is only declared above, so
  // this header can pass it by reference but not look inside.
  virtual void Initialize(const Model::Guild::GuildModel& guildModel) = 0;

  void OnOpenGuildCommentCheckErrorMessage(const std::string& message);

 protected:
  void SetComment(const std::string& comment, int limit);

  WIRED(GuildCommentInputField, guildCommentInputField);
  WIRED(Text, guildCommentMaxCountText);
  WIRED(Text, guildCommentErrorMessageText);
  WIRED(HidePagePopupButton, closeButton);
};

// Sends what its popup holds.
template <class Popup, auto Operation>
class GuildChangeConfigurationButton : public BaseButton<IGuildConfigurationEventHandler> {
  // Settings are read at the moment of the click, so the handler gets the latest input. Popup must
  // be an ancestor of the button and offer Settings() in a type that Operation takes; a mismatch
  // fails to compile.
  void Execute(IGuildConfigurationEventHandler& controller) override {
    const auto popup = this->template GetComponentInParent<Popup>();
    (controller.*Operation)(popup->Settings(), popup);
  }
};

// --- Name, comment, battles

class BasicConfigurationPopupParts;
// A forward declaration of the popup is enough, since the template uses it only inside Execute.
// The popup in turn names this class for its changeButton, so the button has to come first.
class GuildChangeBasicConfigurationButton
    : public GuildChangeConfigurationButton<BasicConfigurationPopupParts,
                                            &IGuildConfigurationEventHandler::OnClickChangeBasicConfigurationButton> {};

class BasicConfigurationPopupParts : public BaseGuildConfigurationPopup {
 public:
  void Initialize(const Model::Guild::GuildModel& guildModel) override;
  GuildBasicSettings Settings() const;
  void OnOpenGuildNameCheckErrorMessage(const std::string& message);

  void SetStreamingPermissionGvg(bool isPermitted);  // without it the two below fall back to no
  void SetPublished(bool isPublished);
  void SetStreaming(bool isStreaming);
  void SetRecording(bool isRecording);

 private:
  void OnCreate() override;

  WIRED(GuildNameInputField, guildNameInputField);
  WIRED(Text, guildNameMaxCountText);
  WIRED(Text, guildNameErrorMessageText);
  WIRED(GuildTimeGrid, timeGrid);
  // Yes is 1. The server takes only the last of them.
  WIRED(CardList::ChoiceRow, streamingPermissionButtons);
  WIRED(CardList::ChoiceRow, publishedButtons);
  WIRED(Image, gvgPublishedGrayedOut);
  WIRED(CardList::ChoiceRow, streamingButtons);
  WIRED(Image, gvgStreamingGrayedOut);
  WIRED(CardList::ChoiceRow, recordingButtons);
  WIRED(GuildChangeBasicConfigurationButton, changeButton);

  GuildBasicSettings settings;  // but for what the controls hold
};

// --- Whom the guild looks for

class SubScriptionConfigurationPopupParts;
class GuildChangeSubscriptionConfigurationButton
    : public GuildChangeConfigurationButton<
          SubScriptionConfigurationPopupParts,
          &IGuildConfigurationEventHandler::OnClickChangeSubscriptionConfigurationButton> {};

class SubScriptionConfigurationPopupParts : public BaseGuildConfigurationPopup {
 public:
  void Initialize(const Model::Guild::GuildModel& guildModel) override;
  GuildSubscriptionSettings Settings() const;
  // Only whether there is a message counts: an empty one turns the mark off, any other turns it
  // on, and its words are not passed on.
  void OnShowErrorMessageActionTypeArray(const std::string& message) {
    invitationActionTypes->ShowErrorMessage(!message.empty());
  }

 private:
  void OnCreate() override;
  void SetRecruit(int type);  // 0: yes

  WIRED(CardList::ChoiceRow, subScriptionMemberButtons);  // 0: yes
  WIRED(CardList::ChoiceRow, autoJoinAcceptButtons);
  WIRED(GuildActionTypes, invitationActionTypes);
  WIRED(Dropdown, powerDropdown);
  WIRED(Dropdown, gvgJoinDropdown);
  WIRED(Dropdown, styleDropdown);
  WIRED(Image, grayedOutImage);  // lies over what only a guild that recruits needs
  WIRED(GuildChangeSubscriptionConfigurationButton, changeButton);
};

// --- The call to battle

class GvgPushCallConfigurationPopupParts;
class GuildSetGvgPushCallButton
    : public GuildChangeConfigurationButton<GvgPushCallConfigurationPopupParts,
                                            &IGuildConfigurationEventHandler::OnClickSetGvgPushCallComment> {};

class GvgPushCallConfigurationPopupParts : public BaseGuildConfigurationPopup {
 public:
  void Initialize(const Model::Guild::GuildModel& guildModel) override;
  // Just a string, as nothing else is set here. With a blank field it is the placeholder's text,
  // so the handler may receive words nobody typed.
  std::string Settings() const { return guildCommentInputField->Comment(); }
  // The call is written in the inherited comment field, so its complaint goes to that field's
  // error text.
  void OnOpenGvgPushCallCommentCheckErrorMessage(const std::string& message) {
    OnOpenGuildCommentCheckErrorMessage(message);
  }

 private:
  void OnCreate() override;

  WIRED(GuildSetGvgPushCallButton, changeButton);
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::BasicConfigurationPopupParts;
using View::Guild::GvgPushCallConfigurationPopupParts;
using View::Guild::SubScriptionConfigurationPopupParts;
}  // namespace Varek
