/*
 * Lists the guild titles of the player's own guild. InitializeModel compares the guild id first,
 * so that nothing is fetched for another guild, and otherwise puts the fetched titles into
 * guildTitleHistoryModel, from which InitializeView fills the list.
 */
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/controller/guild/GuildPageController.h"
#include "game/global/language/TextKey.h"
#include "game/view/guild_title/GuildTitleListParts.h"

namespace Varek::Controller::Guild {

// All titles that the player's guild has earned. For another guild it hands over to that one's page.
class GuildTitleHistoryController : public GuildPageController {
  RoutineOf<bool> InitializeModel() override {
    const int guildId = initialGuildModel->GuildDataModel().guildDataId;
    if (guildId != GuildModelRepository::GetOwn()->GuildDataModel().guildDataId) {
      // Comes before the transition, so that the way back doesn't lead through a page that would
      // only hand over again.
      RemoveCurrentQueueData();
      GuildControllerExtension::TransitionToGuildTopScene(guildId, GuildSearchRouteType::None);
      co_return false;
    }
    const auto titles = co_await FetchTitles();
    // An empty result leaves the model as it was, and the false below reports it.
    if (titles) guildTitleHistoryModel = {initialGuildModel, *titles};
    co_return titles.has_value();
  }

  void InitializeView() override {
    constexpr TextKey heading{20430};
    titleText->SetText(heading());
    guildTitleHistoryListParts->Initialize(guildTitleHistoryModel.guildTitleModelList);
  }

  WIRED(GuildTitleHistoryListParts, guildTitleHistoryListParts);
  GuildTitleHistoryModel guildTitleHistoryModel;
};
SCENE("GuildTitleHistory", GuildTitleHistoryController);

}  // namespace Varek::Controller::Guild
