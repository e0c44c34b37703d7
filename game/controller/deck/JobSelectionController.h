/*
 * Fills the hooks of the job list screen with the player's own jobs and adds two actions, a tap on
 * a tile that leads on to another scene and a button that opens a popup of bonus totals.
 */
#pragma once
#include "game/controller/deck/JobListScreen.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/job/JobBonusPopups.h"
#include "game/view/job/JobStatusViews.h"

namespace Varek::Controller::Deck {

// The screen "JobSelection": the job that is to grow by the player's job points.
class JobSelectionController : public JobListScreen,
                               public ICharacterPartsClickEventHandler,
                               public IJobSelectionEventHandler {
 public:
  void OnClickCharacter(CharacterModelPtr job) override;
  void OnJobCommonSkillTotalValuePopupOpenButtonClick() override { StartTask(ShowSkillTotalValuePopup()); }

 private:
  CharacterListExtensionMstId ListSettingsId() const override { return CharacterListExtensionMstId::JobMarge; }
  // Gives none as soon as one of its three requests fails.
  RoutineOf<std::optional<CharacterModels>> LoadJobs() override;
  void ShowTiles(const CharacterModels& shown) override;
  // Runs as a task of its own beside the screen, and opens no popup if its request fails.
  Routine ShowSkillTotalValuePopup();

  WIRED(JobScrollView<JobPartsList>, scrollView);
  WIRED(JobExpValue, jobExpValue);
  WIRED(JobCommonSkillTotalValuePopupOpenButton, skillTotalButton);
};

}  // namespace Varek::Controller::Deck
