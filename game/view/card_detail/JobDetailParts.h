#pragma once
#include "game/view/card_detail/JobDetailStatusParts.h"
#include "game/view/card_detail/JobDetailStoryParts.h"

namespace Varek::View::CardDetail {

class JobVisualChangeButtonS : public ClickButton<&IChangeCharaVisualSEventHandler::OnChangeCharaVisualSButtonClicked> {
};
class JobVisualChangeButtonL : public ClickButton<&IChangeCharaVisualLEventHandler::OnChangeCharaVisualLButtonClicked> {
};

// One job on two pages, its status and its story. The page and the zoom stay from one job to the next.
class JobDetailParts : public Component {
 public:
  void Init(JobDetail given, const CharacterModels& characterModelList);
  // The job that lies so many places further in the list; none beyond its ends.
  Ptr<CharacterModel> Neighbour(int step) const;
  bool IsCreatingCharacterVisual() const;

  void OnSetJobStatusChangeView(bool isStory);
  void OnSetJobCharacterZoomChangeView() { jobDetailStoryParts->OnSetJobCharacterZoomChangeView(); }
  void CharacterDetailPopupFadeout() { jobDetailStoryParts->GetObject().SetActive(false); }
  void SetConfirmGvgSpecialEffectButton(bool gvgSpecialEffectIsValid);

 private:
  void OnCreate() override;
  void SwitchView();
  void ShowVisualChangeButtons();

  WIRED(JobDetailStatusParts, jobDetailStatusParts);
  WIRED(JobDetailStoryParts, jobDetailStoryParts);
  WIRED(JobVisualChangeButtonS, changeVisualButtonS);
  WIRED(JobVisualChangeButtonL, changeVisualButtonL);
  JobDetail detail;
  CharacterModels characterModelList;
  bool isCharacterStory = false;

 public:
  WIRED(Button, leftButton);
  WIRED(Button, rightButton);
};

}  // namespace Varek::View::CardDetail

namespace Varek {
using View::CardDetail::JobDetail;
using View::CardDetail::JobDetailParts;
}  // namespace Varek
