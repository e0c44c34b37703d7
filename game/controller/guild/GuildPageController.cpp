#include "game/controller/guild/GuildPageController.h"

#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/net/guild/GuildApi.h"
#include "game/view/common_canvas/EventMaskCanvas.h"

namespace Varek::Controller::Guild {

void GuildPageController::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<GuildInitialData>()) initialGuildModel = initial->guildModel;
}

void GuildPageController::OnStart() {
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  StartTask(Start());
}

Routine GuildPageController::Start() {
  EventMaskCanvas::Instance()->Show(MaskType::Transition);
  if (!initialGuildModel) {
    RemoveCurrentQueueData();
    co_return GuildControllerExtension::TransitionToGuildTopSceneAsOwnGuild();
  }
  if (!co_await InitializeModel()) co_return;
  co_await EndOfFrame();
  StartTransitionInAnimation();
  InitializeView();
}

RoutineOf<std::optional<GuildTitleModels>> GuildPageController::FetchTitles() {
  const auto& guild = initialGuildModel->GuildDataModel();
  const auto answer =
      co_await GuildApi::GuildTitleList({guild.guildDataId}, {}, Guarded(this, &GuildControllerApiExtension::OnError));
  if (!answer) co_return std::nullopt;
  // The own guild may have changed it since the page was first opened.
  const auto own = GuildModelRepository::GetOwn();
  const auto& latest = own->GuildDataModel().guildDataId == guild.guildDataId ? own->GuildDataModel() : guild;
  co_return GuildTitleModelFactory::CreateList(latest.currentGuildTitleMstId, answer->guildTitleDataList);
}

}  // namespace Varek::Controller::Guild
