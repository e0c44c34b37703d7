#pragma once
#include "game/model/gacha/GachaBonusMstModels.h"
#include "game/model/gacha/GachaDataModel.h"
#include "game/net/gacha/GachaExecRes.h"
#include "game/view/common/button/EventButtons.h"

namespace Varek::Controller::Gacha {

class GachaAnimationController;

// Leads from the last book back to the page: the counters and draw buttons are brought up to date, and a bonus that the
// draw has earned is handed over. A part of the gacha's screen.
class GachaDrawEnd : public Component, public EventHandler::Common::IJobReleaseEventHandler {
 public:
  void OnGachaEnd();
  void OnJobReleaseConfirmButtonClick() override;  // of a job that came with a bonus

  // Also after a recycling.
  void ReturnToPickup();

 private:
  using Bonus = Model::Gacha::GachaBonus;
  using BonusDetails = Model::Gacha::GachaBonusDetails;
  using IsChanged = bool (*)(const GachaDataRecord& stored, const GachaExecRes& answer);

  GachaAnimationController& Screen() const;
  const GachaExecRes& Answer() const;

  void UpdateIsCollectionGachaComplete();
  void UpdateTotalCount();
  void UpdateTicketGachaCount();
  bool UpdateGachaCount(IsChanged isChanged);
  bool IsReloadSceneGachaOnGachaEnd() const;
  void SetSwipeModeAfterResult();
  bool ReloadScene();  // false: it isn't known on which page

  void GoOnWithPage();  // a bonus has been seen
  Routine DisplaySelectedBonusAsResultPopup(Bonus bonus, int releasedJob, BonusDetails resultDetailList);
  void DisplayLapBonusPopupCallback(int releasedJob, const std::string& lapBonusText, const SpritePtr& sprite);

  Callback<> stepupGachaLapBonusReleaseCharacterCallback;  // the bonus itself, which waits for the job to be seen
};

}  // namespace Varek::Controller::Gacha
