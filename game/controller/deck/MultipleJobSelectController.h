#pragma once
#include "game/controller/deck/JobListScreen.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/model/battle_character_multiple/BattleCharacterMultipleModel.h"
#include "game/view/deck/job/MultipleJobParts.h"

namespace Varek::Controller::Deck {

// The screen "MultipleJobSelection": the character as whom the deck's job appears.
class MultipleJobSelectController : public JobListScreen, public ICharacterPartsClickEventHandler {
 public:
  using InitialData = MultipleJobSelectInitialData;

  // Until the guides have explained it, the choice is limited to the player's characters that name the job.
  static CharacterModels GetMultipleCharacterModelList(const Ptr<CharacterModel>& baseJob, const CharacterModels& jobs,
                                                       const BattleCharacterMultipleModelRepository::Models& entries,
                                                       bool isLimited);

  void Initialize(const BaseInitialData& data) override;
  void OnClickCharacter(CharacterModelPtr character) override;

 private:
  CharacterListExtensionMstId ListSettingsId() const override { return CharacterListExtensionMstId::MultipleSelection; }
  RoutineOf<std::optional<CharacterModels>> LoadJobs() override;
  CharacterModels Refine(const CharacterModels& jobs) override;
  void Pin(CharacterModels& shown) const override;
  void ShowTiles(const CharacterModels& shown) override;
  bool IsWayBack(SceneType scene) const override;

  WIRED(JobScrollView<MultipleJobPartsList>, scrollView);
  Ptr<CharacterModel> baseCharacterModel;
};

}  // namespace Varek::Controller::Deck
