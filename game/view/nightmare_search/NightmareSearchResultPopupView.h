/*
 * Declares the result popup and the views it is made of. The popup copies the server's answer into
 * its InitialData and shares it out between an experience view with up to three bars and an item
 * view with up to five boxes. Control flows back by polling: a bar tells through IsClear that it
 * is done, the two main views sum up their state in a flag, and the popup reads those flags on
 * each update to move on to the next stage.
 */
#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/control/Slider.h"
#include "game/event_handler/nightmare_search/INightmareSearchTopEventHandler.h"
#include "game/net/nightmare_search/NightmareSearchRecords.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/quest_result/QuestResultLists.h"

// What a search has brought: the experience of each nightmare, and then what is in the boxes.
namespace Varek::View::NightmareSearch {

using Net::Http::NightmareSearch::FinishNightmareSearchRes;
using Net::Http::NightmareSearch::NightmareSearchExpReward;
using Net::Http::NightmareSearch::NightmareSearchReward;

class NightmareSearchCompleteButton : public ClickButton<&INightmareSearchTopEventHandler::OnCompleteNightmareSearch> {
};
class NightmareSearchRepeatButton : public ClickButton<&INightmareSearchTopEventHandler::OnRestartNightmareSearch> {};

// The bar of one nightmare. It goes on where it was when it has been switched off meanwhile.
class NightmareSearchResultPopupExpView : public Component {
 public:
  void SetUI(int beforeExpPercent, int afterExpPercent, int beforeLevel, int afterLevel, int maxLevel, int next,
             int cardMstId);
  void LoadCardImage(int cardMstId);
  void SetQuestResultStatusExpGaugeNormalBarSound();
  void ResetExpSliderAfterLevelUp();
  // Turns true when the bar stands at its final level and percent; the experience view waits for
  // that.
  bool IsClear() const { return isClear; }

 private:
  // An empty bar takes 34 steps to fill: 33 steps of 3 reach 99, and the last one is cut to end at
  // 100.
  static constexpr float waitingTimeBeforeLevelUpAnimation = 1, expSliderMinValue = 0, expSliderMaxValue = 100,
                         expSliderStepValue = 3;

  void OnEnable() override { Continue(); }
  void OnDisable() override;
  // Starts or resumes the animation, and does nothing if the bar has no data, is inactive, or is
  // running or done.
  void Continue();
  Routine WaitBeforeExpBarProgress();
  Routine ExpBarProgress();
  void ShowPercent(float percent);

  WIRED(Image, cardImage);
  WIRED(Text, currentLevelText);
  WIRED(Text, maxLevelText);
  WIRED(Text, nextLevelText);
  WIRED(Slider, expSlider);
  WIRED(Text, levelPercentText);
  WIRED(SceneObject, eff_GaugeFlash_move);
  WIRED(Animator, effectLevelUp_move);
  AUTHORED(float, waitingTimeBeforeStepAnimation, 0.01f);

  PictureLoad pictureLoad;
  TaskHandle task;
  // level is the one shown at the moment and changes during the animation; the other two are the
  // goal and stay as SetUI has set them.
  int level{}, afterLevel{}, afterExpPercent{};
  // hasBegun outlasts a switching off, so the opening sound and the first wait come only once.
  // isClear keeps a finished bar from starting again.
  bool isSet = false, hasBegun = false, isClear = false;
};

class NightmareSearchResultPopupExpMainView : public Component {
 public:
  void SetUI(const std::vector<NightmareSearchExpReward>& rewardList, int gainExpNum);
  bool IsLevelUpAnimation() const { return isLevelUpAnimation; }  // it is over
  bool isLevelUpAnimationAllOver() const;

 private:
  void OnUpdate() override;

  WIRED(SceneObject, searchCompletedText_move);
  WIRED(Text, gainedExpText);
  WIRED_LIST(NightmareSearchResultPopupExpView, nightmareExpView, 3);
  // The part of nightmareExpView that has a reward, and so the bars that have to finish.
  std::vector<Ref<NightmareSearchResultPopupExpView>> viewList;
  bool isLevelUpAnimation = false;
};

// The best things are in the first of the boxes' looks.
class NightmareSearchResultDropRewardParts : public QuestResult::QuestResultDropRewardParts {
 public:
  // Rarity 3 gives look 0, and rarity 1 gives look 2.
  void SetUI(int rareNum) { Initialize(3 - rareNum); }
};

class NightmareSearchResultPopupItemMainView : public Component {
 public:
  void SetUI(const std::vector<NightmareSearchReward>& rewardList);
  void SetOpenDropRewardPartsListAnimation();                           // one box after the other
  bool IsDropRewardAnimation() const { return isDropRewardAnimation; }  // all are open

 private:
  static constexpr float waitTime = 0.1f;

  WIRED_LIST(NightmareSearchResultDropRewardParts, dropRewardPartsViewList, 5);
  WIRED_SELF(QuestResult::Timeline, timeline);
  // Set by SetUI and read when the boxes are opened, so SetUI has to come first.
  size_t boxes = 0;
  bool isDropRewardAnimation = false;
};

class NightmareSearchResultPopupView : public PopupView {
 public:
  struct InitialData {
    InitialData() = default;
    // Copies the lists, so the data stays valid when the answer is gone.
    explicit InitialData(const FinishNightmareSearchRes& answer)
        : rewardList(answer.reward), expRewardList(answer.expReward), gainExpNum(answer.gainExpNum) {}

    std::vector<NightmareSearchReward> rewardList;
    std::vector<NightmareSearchExpReward> expRewardList;
    int gainExpNum{};
  };
  bool SetData(const BaseInitialData& data) override;
  void SetNightmareSearchResultPopupItemMainView() { itemMainView->SetOpenDropRewardPartsListAnimation(); }

 private:
  void OnUpdate() override;

  WIRED(NightmareSearchResultPopupExpMainView, expMainView);
  WIRED(NightmareSearchResultPopupItemMainView, itemMainView);
  WIRED(NightmareSearchCompleteButton, completeButton);
  WIRED(NightmareSearchRepeatButton, repeatButton);
  // These are further components on the objects of the two buttons above, and it is through them
  // that the buttons are disabled and enabled.
  WIRED_AS(CommonButtonView, commonButtonView, "completeButton");
  WIRED_AS(CommonButtonView, repeatButtonView, "repeatButton");
  // Each marks a stage that the popup has already reacted to, while the flags of the same names in
  // the main views say that the stage is over.
  bool isLevelUpAnimation = false, isDropRewardAnimation = false;
};

}  // namespace Varek::View::NightmareSearch
