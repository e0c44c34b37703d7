#pragma once
#include "game/controller/quest_event_map/EventPage.h"
#include "game/controller/quest_out_battle/BaseQuestOutBattleController.h"
#include "game/view/quest_out_battle/stage/QuestStageMenuPage.h"

namespace Varek::Controller::QuestOutBattle {

// What the screens with the stages of one area have in common: the list, its two levels, its movies and its music.
//
//   if (!co_await LoadModel(area)) co_return;
//   InitializeView();
//   co_await DownloadMovieResource(area);
//   if (PlayBannerMovie(area)) co_return;  // afterwards the screen opens anew
class QuestStageListScreen : public BaseQuestOutBattleController,
                             public IQuestSelectStageButtonEventHandller,
                             public IQuestChangeMapLevelButtonEventHandller,
                             public IQuestBossDetailPopupButtonClickEventHandller,
                             public IQuestBossDetailPopupButtonPressEventHandller,
                             public IQuestEventPageWebViewEventHandler {
 public:
  using Enemy = Model::QuestBattle::QuestEnemyMstModel;
  using Selection = QuestUserStoredDataModelRepository;

  bool IsAutoTransition() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }

  void OnClickChangeMapLevelButton(QuestLevelType questLevelType) override;
  void OnClickQuestBossDetailPopupButton(const Enemy& questEnemyMstModel) override;
  void OnPressQuestBossDetailPopupButton(const Enemy& enemy) override { OnClickQuestBossDetailPopupButton(enemy); }
  void OnQuestEventPageButtonClick() override { eventPage->Open(*questStageMenuModel); }
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override {
    OnPressCardInternal(cardMstId, cardDataId, view, true, true, true);
  }
  void OnPressCharacter(CharacterModelPtr characterModel) override;

 protected:
  void OnEnable() override;

  // --- What differs
  virtual std::optional<float> FirstPosition() const = 0;  // of the list
  // Opens the screen for an area. The caller may be gone by then.
  virtual Callback<> Reopening(int questAreaMstId) const = 0;

  static int AskedAreaMstId(int questAreaMstId) {  // below 1: that of the stored selection
    return questAreaMstId >= 1 ? questAreaMstId : SelectedData().questAreaMstId;
  }
  RoutineOf<bool> LoadModel(int questAreaMstId);
  virtual void InitializeView();
  Ptr<QuestVarekStageModel> FirstStageIfNotCleared() const;
  Routine DownloadMovieResource(int questAreaMstId);
  bool PlayBannerMovie(int questAreaMstId);
  void PlayAreaBgm();

  WIRED(QuestStageMenuPage, mainPageParts);
  WIRED(QuestHeaderParts, questHeaderParts);
  WIRED_SELF(EventPage, eventPage);

  Ptr<QuestStageMenuModel> questStageMenuModel;  // none until it is loaded

 private:
  Routine SwitchLevel(int questAreaMstId);

  TaskHandle switching;
};

}  // namespace Varek::Controller::QuestOutBattle

namespace Varek {
using Controller::QuestOutBattle::QuestStageListScreen;
}  // namespace Varek
