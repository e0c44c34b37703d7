/*
 * Declares a timed noise sequence over a page, the rhythms that time it and its two variants. A
 * rhythm holds the numbers and chooses the noise type of each burst, while the base class plays
 * the bursts and calls virtual hooks in which a variant changes words or adds a sound. OnLoad
 * comes first, then OnPlay, and OnPlayAtSkip may cut in. IsFinished turns true after the closing
 * bursts.
 */
#pragma once
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"
#include "game/model/scenario/MonologueText.h"
#include "game/view/common/text/TextBase.h"
#include "game/view/effect/material/GlitchNoiseController.h"
#include "game/view/scenario/IScenarioSpecialActionView.h"

namespace Varek::View::Scenario {

// The numbers are compared with erosionLevel from the loaded data and taken from NoiseType, so the
// order must stay.
enum class ErosionType { None, Level1, Level2, Level3, Level4 };

struct ScenarioSpecialActionDuskbellDefine {
  // Shares of the longest pause. The second level starts when less than 80 % of it remains, the
  // third below 50 %.
  static constexpr float beforeEffectSwitchThreshold1 = 0.8f, beforeEffectSwitchThreshold2 = 0.5f;
  static constexpr float afterEffectSwitchThreshold1 = 0.7f, afterEffectSwitchThreshold2 = 0.4f;
  static constexpr int StoryIndexByErosionText = 5499, StoryNoByErosionText = 9;

  static NoiseType GetBeforeNoiseTypeByDuskbell(float maxIntervalTime, float remainIntervalTime);
  static NoiseType GetAfterNoiseTypeByDuskbell(float maxPlayingTime, float remainPlayingTime);
  static ErosionType GetErosionType(NoiseType noiseType);
};

struct ScenarioSpecialActionSnowDefine {
  static constexpr float beforeEffectSwitchThreshold1 = 0.8f, beforeEffectSwitchThreshold2 = 0.6f;

  static NoiseType GetBeforeNoiseType(float maxIntervalTime, float remainIntervalTime);
};

// The bursts of a noise. They are counted in single precision, whose residues add one to some series.
struct NoiseRhythm {
  struct Burst {
    NoiseType type;
    // In seconds. With a pause of 0 the noise is not hidden before the next burst.
    float playingTime, pause;
  };
  static const NoiseRhythm duskbell, snow;

  std::vector<Burst> Before() const;
  std::vector<Burst> After() const;

  // The first pause in seconds, the number of equal steps that bring it down to zero, and the
  // seconds by which each burst outlasts the one before.
  float maxInterval, reductions, increase;
  NoiseType (*beforeType)(float max, float remain);
  float afterTime, afterStep;
  NoiseType (*afterType)(float max, float remain);
};

// Noise that flickers over the page ever more often, and ends in one long burst. A tap brings that end.
class ScenarioNoiseAction : public IScenarioSpecialActionView {
 public:
  struct InitData {
    Ref<GlitchNoiseController> noiseController;  // goes with the action
    Ref<SceneObject> baseTextContainer;
    Callback<QuestStoryEffectType> onFinish;
  };
  ~ScenarioNoiseAction() override;

  Routine OnLoad() override;
  void OnPlay() override;
  void OnRePlay() override;
  void OnPlayAtSkip() override;
  bool IsFinished() const override { return isFinishNoise; }

 protected:
  // The rhythm is kept by reference and must outlive the action, as the two static ones do.
  ScenarioNoiseAction(InitData initData, const NoiseRhythm& rhythm) : initData(std::move(initData)), rhythm(rhythm) {}
  virtual void OnBeforeNoise() {}
  virtual void OnAfterNoise() {}
  virtual void OnShowNoise(NoiseType type) {}
  virtual void OnHideNoise() {}

  InitData initData;

 private:
  Routine Play();
  Routine PlayAfterNoiseEffect();
  Routine PlayBursts(std::vector<NoiseRhythm::Burst> bursts);
  void HideNoise();

  const NoiseRhythm& rhythm;
  // The first bars a second start and the second a second ending. isFinishNoise stays true once
  // set, even during a replay.
  bool isPlaying{}, alreadyPlayingSkipNoise{}, isFinishNoise{};
  TaskHandle playCoroutine;
};

struct DuskbellErosionParagraphSet {
  static DuskbellErosionParagraphSet Read(const Json& data);

  int erosionLevel{};
  std::vector<ParagraphObject> erosionParagraphList;
};

// During each burst the page shows other words.
class ScenarioSpecialActionDuskbellView : public ScenarioNoiseAction {
 public:
  explicit ScenarioSpecialActionDuskbellView(InitData data) : ScenarioNoiseAction(data, NoiseRhythm::duskbell) {}
  Routine OnLoad() override;
  bool IsForceDisplay() const override { return false; }

 private:
  void OnBeforeNoise() override;
  void OnShowNoise(NoiseType type) override;
  void OnHideNoise() override { ShowWords(originalWords); }
  void ShowWords(const std::vector<std::string>& words);

  std::vector<DuskbellErosionParagraphSet> duskbellErosionParagraphSetList;
  // If a skip comes before OnPlay, both lists are still empty and ShowWords changes nothing.
  std::vector<Ref<BaseText>> displayWords;
  std::vector<std::string> originalWords;
};

class ScenarioSpecialActionSnowView : public ScenarioNoiseAction {
 public:
  static constexpr const char *seCueSheetName = "se_SNOW_hacking", *seCueName = "se_SNOW_hacking@001";

  explicit ScenarioSpecialActionSnowView(InitData data) : ScenarioNoiseAction(data, NoiseRhythm::snow) {}
  bool IsForceDisplay() const override { return true; }

 private:
  void OnAfterNoise() override;
};

}  // namespace Varek::View::Scenario
