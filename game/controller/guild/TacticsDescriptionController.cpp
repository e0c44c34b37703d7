/*
 * Shows the guild's tactics text and lets it be edited in a part that opens over the page. A new
 * text passes the filter, then goes to the server, and only the last callback writes it into the
 * model and redraws. Both parts are filled from initialGuildModel, which all steps share.
 */
#include "game/controller/guild/FormerGuild.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildPageController.h"
#include "game/view/guild/configuration/TacticsDescriptionParts.h"

namespace Varek::Controller::Guild {

// One text for the whole guild, which its leaders write and every member reads.
class TacticsDescriptionController : public GuildPageController, public IGuildTacticsDescriptionEventHandler {
 public:
  void OnClickShowTacticsPostingButton() override {
    // The editor opens in the callback, once the page and the editor have both been filled again
    // from the guild.
    Refresh(initialGuildModel, [this] {
      InitializeView();
      tacticsPostingCommentParts->Initialize(*initialGuildModel);
      tacticsPostingCommentParts->OnOpenPostingCommentParts();
    });
  }
  void OnClickHideTacticsPostingButton() override { tacticsPostingCommentParts->OnClosePostingCommentParts(); }
  void OnClickWriteTacticsDescriptionButton(const std::string& tacticsDescription, Ref<SceneObject> view) override {
    // The lambdas copy the text and the view, because both parameters may be gone when the
    // callbacks run.
    FilterString(tacticsDescription, [=, this] {
      GuildControllerApiExtension::ExecSetGuildTactics(tacticsDescription, view, [=, this] {
        // The model here is a temporary one. The text lasts because it is written to the guild
        // behind initialGuildModel, from which InitializeView reads it.
        GuildTacticsDescriptionModel{initialGuildModel}.UpdateTacticsDescription(tacticsDescription);
        InitializeView();
      });
    });
  }

  void OnTransitionSceneBackStart() override {
    // With the editor open, back closes only the editor.
    if (tacticsPostingCommentParts->IsOpen()) return OnClickHideTacticsPostingButton();
    GuildPageController::OnTransitionSceneBackStart();
  }

 private:
  RoutineOf<bool> InitializeModel() override {
    const bool isFormer = IsFormerGuild(*initialGuildModel);
    if (isFormer) LeaveForOwnGuild();
    co_return !isFormer;
  }
  void InitializeView() override { tacticsDescriptionInputParts->Initialize({initialGuildModel}); }

  WIRED(TacticsDescriptionInputParts, tacticsDescriptionInputParts);
  WIRED(TacticsPostingCommentParts, tacticsPostingCommentParts);
};
SCENE("TacticsDescription", TacticsDescriptionController);

}  // namespace Varek::Controller::Guild
