#pragma once
#include "game/controller/card/CardSelectModeController.h"
#include "game/controller/deck/JobListScreen.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/deck/DeckButtons.h"
#include "game/view/deck/job/SupportJobParts.h"
#include "game/view/deck/selection/NumberedSelection.h"
#include "game/view/deck/status/DeckMultiStatusViews.h"

namespace Varek::Controller::Deck {

// What the two screens for support jobs share. Their jobs are those that the work holds.
class SupportJobScreen : public JobListScreen,
                         public ISupportJobPartsClickEventHandler,
                         public ISupportJobPartsPressEventHandler {
 public:
  void OnPressSupportJob(Ptr<CharacterModel> job) override { OnPressCharacter(std::move(job)); }

 protected:
  CharacterListExtensionMstId ListSettingsId() const override {
    return CharacterListExtensionMstId::SupportJobSelection;
  }
  RoutineOf<std::optional<CharacterModels>> LoadJobs() override;
  bool IsWayBack(SceneType scene) const override;

  int MainJobMstId() const;
  // Puts the main job first, and these behind it.
  void PinBehindMainJob(CharacterModels& shown, std::vector<int> characterMstIds) const;
  // None for an empty slot.
  Ptr<CharacterModel> JobOf(int characterMstId) const;
  CharacterModels JobsOf(const std::vector<int>& characterMstIds) const;
  // As the deck is, and as it would be with these support jobs.
  Ptr<DeckModel> DeckNow() const { return deckEditingControllerExtension->CreateDeckModel(*work); }
  Ptr<DeckModel> DeckWith(const std::vector<int>& characterMstIds) const;
  void ApplyAndReturn(std::vector<int> slots);

  WIRED(JobScrollView<SupportJobPartsList>, scrollView);
  WIRED(CardSelectModeController, cardSelectModeView);
};

// The screen "SupportJobSelection": fills or empties the slot at the work's TargetIndex.
class SupportJobSelectController : public SupportJobScreen, public ICardSelectModeMultiEventHandler {
 public:
  using InitialData = SupportJobSelectInitialData;

  void Initialize(const BaseInitialData& data) override;
  void OnClickSupportJob(int index, Ptr<CharacterModel> job) override;
  void OnCardSelectModeMultiButtonClick() override;

 private:
  void Pin(CharacterModels& shown) const override;
  void ShowTiles(const CharacterModels& shown) override;

  InitialData initialData;
};

// The screen "DeckMultiSupportJobSelection": all slots at once, in the order of the taps. The work stays as it is until
// the player has confirmed.
class DeckMultiSupportJobSelectionController : public SupportJobScreen,
                                               public IMultiSupportJobSelectStatusEventHandler,
                                               public ICardSelectModeSingleEventHandler {
 public:
  using InitialData = DeckMultiSupportJobSelectionInitialData;

  void Initialize(const BaseInitialData& data) override;
  void OnClickSupportJob(int index, Ptr<CharacterModel> job) override;
  void OnResetButtonClick() override { OnExcuteSelectedSupportJobButtonClick({}); }
  void OnDetailButtonClick() override;
  void OnExcuteSelectedSupportJobButtonClick(const std::vector<int>& characterMstIds) override;
  void OnOkButtonClick();
  void OnSelectConfirmPopupOkClick();
  void OnCardSelectModeSingleButtonClick() override;
  void OnTransitionSceneBackStart() override;

 protected:
  void OnStart() override;

 private:
  void Pin(CharacterModels& shown) const override { PinBehindMainJob(shown, selection.Ids()); }
  void ShowTiles(const CharacterModels& shown) override;
  void UpdateUI();
  int MaxSupportJob() const;
  Ptr<DeckModel> GetDeckModelWithDiff() const;
  void ShowStatusPopup();
  // The same jobs in another order are no reason to ask.
  bool CheckDeckEdited() const { return !std::ranges::is_permutation(selection.Ids(), initialSelection); }
  void LeaveAfterAsking(Callback<> leave, Callback<> stay = {});

  WIRED(DeckMultiSupportJobStatusView, deckMultiSupportJobStatusView);
  WIRED(Text, supportJobCountText);
  WIRED(View::Deck::DeckMultiSupportJobSelectResetButton, resetButton);
  WIRED_AS(CommonButtonView, selectResetOnButton, "resetButton");
  WIRED(View::Deck::DeckMultiSupportJobSelectDetailButton, detailButton);
  WIRED_AS(CommonButtonView, deckDetailOnButton, "detailButton");
  WIRED(Button, okButton);
  InitialData initialData;
  std::vector<int> initialSelection;
  NumberedSelection selection;
};

}  // namespace Varek::Controller::Deck
