#pragma once
#include "engine/motion/Tween.h"
#include "engine/ui/Canvas.h"
#include "game/model/quest_out_battle/QuestStoryMstModels.h"
#include "game/view/scenario/Sentences.h"

namespace Varek::View::Scenario {

// A poem's picture with its soft edge, and the mask through which it comes and goes.
class PoemPicture : public Component {
 public:
  static constexpr Layer blurredLayer = Layer::BackSprite, sharpLayer = Layer::FrontSprite;
  static constexpr float cutoffOrigin = 0.35f, cutoff = 0.965f;  // the mask is closed; it is open

  void SetSprite(const SpritePtr& sprite);
  void SetBackgroundBlurEnable(bool enabled);
  // From where it stands, unless a start is given.
  Tween PlayMaskAnimation(std::optional<float> startCutOff, float endCutOff, double duration);

 private:
  void OnCreate() override;
  void SetCutoff(float value);

  WIRED_SELF(Canvas, canvas);
  WIRED(Image, backgroundImage);
  WIRED(Image, backgroundMaskImage);
  WIRED(RawImage, maskImage);
  AUTHORED(std::vector<std::string>, maskTextures);

  float currentCutoff = cutoffOrigin;
  Tween masking;
};

// A column of a poem: the verses of one story under their picture. It stays empty on pages that it doesn't have.
class PoemContentParts : public Component {
 public:
  enum class Direction { Up = 1, Down, Right, Left };
  using Page = Model::QuestOutBattle::VarekQuestStoryMstModel;

  void Initialize(std::vector<Page> pages);
  void SetCurrentStoryIndex(int index) { prevStoryIndex = std::exchange(currentStoryIndex, index); }
  Page CurrentStoryMstModel() const { return PageAt(currentStoryIndex); }
  int TextCount() const { return static_cast<int>(storyLineList.size()); }
  double NextStoryStartDelay() const;
  bool IsChangeBackground() const;
  bool IsAnimationEnd() const;

  Routine LoadBackgroundSprite();
  void PlayPoem();
  void StartSkip();
  void SetBackgroundBlurEnable(bool enabled) { picture->SetBackgroundBlurEnable(enabled); }

  // These three take a while; IsClearing says how long.
  void PlayClearTextAnimation();
  void PlayClearBackgroundAnimation();
  void PrepareTransitionScene();
  bool IsClearing() const { return clearingText.IsRunning() || clearingPicture.IsRunning(); }
  void ClearText();

 private:
  Page PageAt(int index) const { return index < std::ssize(storyMstModelList) ? storyMstModelList[index] : Page(); }
  void PlayTextAnimation(double delay);
  void PlayBackgroundAnimation();
  void PlayVoice();
  void After(double seconds, Callback<> action);
  Routine DismissLines();

  WIRED(PoemPicture, picture);
  WIRED(SentenceColumn, sentenceContainer);
  WIRED_TEMPLATE(BaseText, poemTextPrefab);
  AUTHORED(Vector2, targetPosition, Vector2{0, -420});

  std::vector<Page> storyMstModelList;
  int prevStoryIndex{}, currentStoryIndex{};
  std::vector<Ref<SceneObject>> storyLineList;
  bool isPlayVoice{}, isSkip{};
  TaskHandle clearingText;
  Tween clearingPicture, pan;
};

}  // namespace Varek::View::Scenario
