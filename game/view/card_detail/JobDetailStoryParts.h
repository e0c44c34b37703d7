#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/control/Button.h"
#include "engine/ui/control/ScrollView.h"
#include "game/view/card_detail/JobDetail.h"
#include "game/view/common/figure/CharacterSpineShaderView.h"
#include "game/view/common/text/HyphenationTextComponent.h"

namespace Varek::View::CardDetail {

// The parts of a job's story that its level has opened, and what opens the next one.
class JobStoryParts : public ScrollView {
 public:
  void Init(const CharacterModel& job, std::vector<Model::Mst::CharacterStoryMstModel> stories, bool isCharacterData);
  void SetStoryValueView(const std::string& story) { page->storyValueText->SetText(story); }
  void SetStoryLockValueView(int storyValueNum, int releaseLevel);

 private:
  class Page : public Component {
   public:
    WIRED(HyphenationTextComponent, storyValueText);
    WIRED(Text, storyLockTitleValueText);
    WIRED(Text, storyLockValueText);
  };

  WIRED_AS(Page, page, "content");
};

// The page with the job's large art and its story. The zoom leaves the art alone on it.
class JobDetailStoryParts : public Component {
 public:
  void SwitchView(bool isPartsShow, const JobDetail& detail);
  void OnSetJobCharacterZoomChangeView();
  bool IsCreatingCharacterSpine() const { return creation.IsRunning(); }

 private:
  void OnCreate() override;
  void ShowZoom();
  Routine CreateJobVisualSpine(Ptr<CharacterModel> job);

  WIRED(Common::CharacterSpineShaderView, characterSpineShaderView);
  WIRED(Image, jobCharacterOver);
  WIRED(JobStoryParts, jobStoryParts);
  WIRED(Button, zoomButton);
  bool isZoomView = false;
  TaskHandle creation;

 public:
  WIRED(Button, statusChangeButton);
};

}  // namespace Varek::View::CardDetail
