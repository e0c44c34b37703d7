#pragma once
#include "game/controller/deck/JobListScreen.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/view/deck/job/JobParts.h"

namespace Varek::Controller::Deck {

// The screen "DeckJobSelection": the main job of a deck, which is a new one when there is no data, or the job that
// stands on the home screen.
class DeckJobSelectController : public JobListScreen, public ICharacterPartsClickEventHandler {
 public:
  using InitialData = DeckJobSelectInitialData;
  using InitialDataByTransitionType = DeckJobSelectInitialDataByTransitionType;

  void Initialize(const BaseInitialData& data) override;
  bool IsJobLvZeroVisible() const { return IsForHome(); }
  void OnClickCharacter(CharacterModelPtr job) override;
  void OnTransitionSceneBackStart() override;

 private:
  bool IsForHome() const { return deckJobSelectionTransitionType == DeckJobSelectionTransitionType::Mypage; }
  CharacterListExtensionMstId ListSettingsId() const override;
  RoutineOf<std::optional<CharacterModels>> LoadJobs() override {
    return IsForHome() ? ExecuteMypage() : ExecuteDefault();
  }
  RoutineOf<std::optional<CharacterModels>> ExecuteDefault();
  RoutineOf<std::optional<CharacterModels>> ExecuteMypage();
  CharacterModels Refine(const CharacterModels& jobs) override;
  void ShowTiles(const CharacterModels& shown) override;
  bool IsWayBack(SceneType scene) const override;

  void OnClickCharacterDefault(const CharacterModel& job);
  void OnClickCharacterMypage(int characterMstId);
  void TransitionToEquipmentEditScene(int characterDataId);
  void TrasitionMyPageScene();

  WIRED(JobScrollView<JobPartsList>, scrollView);
  DeckJobSelectionTransitionType deckJobSelectionTransitionType{};
  Ptr<CharacterModel> baseCharacterModel;  // the deck's job so far
};

}  // namespace Varek::Controller::Deck
