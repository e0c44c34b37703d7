/*
 * Declares a board that shows the guild's tactics and a panel for writing them. The show and hide
 * buttons only report to the handler; the panel itself opens and closes through
 * OnOpenPostingCommentParts and OnClosePostingCommentParts. The write button belongs to the panel
 * and finds TacticsPostingCommentParts among its parents to read the text.
 */
#pragma once
#include "game/event_handler/guild/GuildSettingsEvents.h"
#include "game/model/guild/GuildTopModels.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/text/CountedInputField.h"

// The guild's board for tactics, and the panel on which its leaders write.
namespace Varek::View::Guild {

class GuildShowTacticsPostingButton
    : public ClickButton<&IGuildTacticsDescriptionEventHandler::OnClickShowTacticsPostingButton> {};
class GuildHideTacticsPostingButton
    : public ClickButton<&IGuildTacticsDescriptionEventHandler::OnClickHideTacticsPostingButton> {};
class GuildWriteTacticsDescriptionButton : public BaseButton<IGuildTacticsDescriptionEventHandler> {
  void Execute(IGuildTacticsDescriptionEventHandler& controller) override;
};

class TacticsDescriptionInputParts : public Component {
 public:
  // Reads through model.guildModel at once, so that pointer must be set.
  void Initialize(const GuildTacticsDescriptionModel& model);

 private:
  WIRED(Text, tacticsDescriptionCharacterCountValueText);
  WIRED(Text, tacticsDescriptionInputFieldText);
  WIRED(GuildShowTacticsPostingButton, entryButton);
};

class TacticsPostingCommentParts : public Component {
 public:
  void Initialize(const GuildModel& guildModel);
  void OnOpenPostingCommentParts() { postingCommentParts->GetObject().SetActive(true); }
  void OnClosePostingCommentParts() { postingCommentParts->GetObject().SetActive(false); }
  // Asks the panel's object instead of keeping a flag, so it stays true whoever switched the
  // panel.
  bool IsOpen() const { return postingCommentParts->GetObject().IsActive(); }
  // Without words, those of the placeholder.
  std::string PostingComment() const;
  SceneObject& Panel() { return postingCommentParts->GetObject(); }

 private:
  // A component of its own, so that the panel can be switched off by its object while the
  // enclosing class keeps the means to open it again.
  struct PostingPanel : Component {
    WIRED(CountedInputField, postingCommentInputField);
    WIRED(GuildHideTacticsPostingButton, closeButton);
    WIRED(GuildWriteTacticsDescriptionButton, guildWriteTacticsDescriptionButton);
  };

  void OnCreate() override;

  WIRED(PostingPanel, postingCommentParts);
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::TacticsDescriptionInputParts;
using View::Guild::TacticsPostingCommentParts;
}  // namespace Varek
