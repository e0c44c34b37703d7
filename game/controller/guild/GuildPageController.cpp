/*
 * Runs the common opening of pages that show one guild, and brings guild data up to date before it
 * is used. Initialize keeps the guild handed over, OnStart begins the task, and the derived page
 * then loads its model before its view is built. A page without a guild, or whose own guild turns
 * out to be another, leaves for the player's own guild.
 */
#include "game/controller/guild/GuildPageController.h"

#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/controller/guild/search/GuildSearchFilterController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/guild/GuildApi.h"

namespace Varek::Controller::Guild {

template <class Screen>
void GuildPage<Screen>::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<GuildInitialData>()) initialGuildModel = initial->guildModel;
}

template <class Screen>
void GuildPage<Screen>::OnStart() {
  backButton->onClick.Add([this] { this->OnTransitionSceneBackStart(); });
  this->StartTask(Start());
}

template <class Screen>
Routine GuildPage<Screen>::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  if (!initialGuildModel) co_return LeaveWithoutGuild();
  // On false the derived page has already dealt with the outcome, so neither animation nor view
  // follows.
  if (!co_await InitializeModel()) co_return;
  co_await EndOfFrame();
  this->StartTransitionInAnimation();
  InitializeView();
}

template <class Screen>
void GuildPage<Screen>::LeaveForOwnGuild() {
  // Removed before the transition, while this page is still the current entry.
  this->RemoveCurrentQueueData();
  GuildControllerExtension::TransitionToGuildTopSceneAsOwnGuild();
}

template <class Screen>
void GuildPage<Screen>::Refresh(const Ptr<GuildModel>& ownGuild, Callback<> then) {
  GuildControllerApiExtension::GetOwnGuildModel([=, this](const Ptr<GuildModel>& latest) {
    const GuildDataModel& data = latest->GuildDataModel();
    // The player is in another guild than the page assumed, so `then` is dropped: the change was
    // meant for the former one.
    if (data.guildDataId != ownGuild->GuildDataModel().guildDataId) return LeaveForOwnGuild();
    // Written into the existing model, so whoever shares that pointer sees the new data, and
    // `then` runs after it.
    ownGuild->SetGuildDataModel(data);
    then();
  });
}

// The member functions are defined in this source file, so each base used elsewhere must be
// instantiated here; a new one fails to link without its line.
template class GuildPage<BaseGuildController>;
template class GuildPage<GuildChoiceController>;
template class GuildPage<GuildSearchFilterController>;

RoutineOf<std::optional<GuildTitleModels>> GuildPageController::FetchTitles() {
  const auto& guild = initialGuildModel->GuildDataModel();
  const auto answer =
      co_await GuildApi::GuildTitleList({guild.guildDataId}, {}, Guarded(this, &GuildControllerApiExtension::OnError));
  if (!answer) co_return std::nullopt;
  // The own guild may have changed it since the page was first opened.
  const auto own = GuildModelRepository::GetOwn();
  // Only the current title comes from here; the list comes from the answer. For another guild the
  // data the page was opened with is used.
  const auto& latest = own->GuildDataModel().guildDataId == guild.guildDataId ? own->GuildDataModel() : guild;
  co_return GuildTitleModelFactory::CreateList(latest.currentGuildTitleMstId, answer->guildTitleDataList);
}

}  // namespace Varek::Controller::Guild
