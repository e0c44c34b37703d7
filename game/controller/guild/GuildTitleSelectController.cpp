/*
 * Lets the player choose a guild title in two steps. A click on a title opens a popup to confirm
 * it, and the popup's button sends the choice. The answer's callback shows the message and redraws
 * the list through Refresh. The titles are fetched once, in InitializeModel; after that
 * guildTitleSelectModel is rebuilt from the list it already holds.
 */
#include "game/config/guild/GuildDefine.h"
#include "game/controller/guild/FormerGuild.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/controller/guild/GuildPageController.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/guild_title/GuildTitleListParts.h"
#include "game/view/guild_title/GuildTitlePopup.h"

namespace Varek::Controller::Guild {

// The title that the guild's page shows is chosen here, or taken off.
class GuildTitleSelectController : public GuildPageController,
                                   public IGuildTitleSelectEventHandler,
                                   public IGuildSetTitleEventHandler {
 public:
  void OnClickGuildSelectTitleConfirmPopupButton(int guildTitleMstId) override {
    // An id that isn't in the model gives null, and then no popup opens.
    if (const auto* title = guildTitleSelectModel.GetGuildTitleModelByGuildTitleMstId(guildTitleMstId))
      OnShowPopup(GuildDefine::popupNameAsSetTitleConfirmPopup, GuildTitleSelectConfirmPopupView::InitialData{*title});
  }

  void OnClickGuildSetTitleButton(int guildTitleMstId, Ref<PopupView> popupView) override {
    // The question is hidden before the request goes out; the answer brings a popup of its own.
    OnHidePopup(popupView);
    GuildControllerApiExtension::ExecSetGuildTitle(guildTitleMstId, [this](const std::string& message) {
      OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = message});
      Refresh();
    });
  }

 private:
  RoutineOf<bool> InitializeModel() override {
    // Own guild here is the one in the model handed to the page, while the repository tells
    // whether the player still belongs to one.
    if (initialGuildModel->IsOwnGuild() && !GuildModelRepository::GetOwn()->IsAffiliation()) {
      RemoveCurrentQueueData();
      GuildControllerExtension::TransitionToNotAffiliationScene();
      co_return false;
    }
    if (IsFormerGuild(*initialGuildModel)) {
      LeaveForOwnGuild();
      co_return false;
    }
    const auto titles = co_await FetchTitles();
    // The old model stays if the fetch yields nothing.
    if (titles) guildTitleSelectModel = {initialGuildModel, *titles};
    co_return titles.has_value();
  }

  void InitializeView() override {
    titleText->SetText(LocalizationManager::LocalizeScript("ギルド称号設定"));
    guildTitleListParts->Initialize(guildTitleSelectModel.guildTitleModelList);
  }

  void Refresh() {
    const auto own = GuildModelRepository::GetOwn();
    // Only the current title's id is read anew from the own guild, and the titles come from the
    // list already loaded. The right side is built in full before the assignment replaces the
    // model it reads from.
    guildTitleSelectModel = {own, GuildTitleModelFactory::CreateList(own->GuildDataModel().currentGuildTitleMstId,
                                                                     guildTitleSelectModel.guildTitleModelList)};
    InitializeView();
  }

  WIRED(GuildTitleListParts, guildTitleListParts);
  GuildTitleSelectModel guildTitleSelectModel;
};
SCENE("GuildTitleSelect", GuildTitleSelectController);

}  // namespace Varek::Controller::Guild
