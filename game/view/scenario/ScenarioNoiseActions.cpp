/*
 * Turns a rhythm of numbers into timed bursts of noise over a page and runs them as a coroutine.
 * OnPlay starts Play, which shows the bursts of Before with ever shorter pauses and then those of
 * After, while OnPlayAtSkip goes straight to the latter. Both ways end in PlayAfterNoiseEffect,
 * which sets the finished flag and reports through onFinish. The subclasses hook into the start,
 * the closing part and the showing and hiding of the noise, to swap words or play a sound.
 */
#include "game/view/scenario/ScenarioNoiseActions.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/scenario/IScenarioEventHandler.h"
#include "game/net/scenario/ScenarioApi.h"
#include "game/view/scenario/Sentences.h"

namespace Varek::View::Scenario {

static constexpr float firstBurstTime = 0.15f;

// The levels of one kind follow each other.
static NoiseType LevelOf(NoiseType first, float ratio, float threshold1, float threshold2) {
  // Each true comparison adds one, so the level rises as the ratio falls. With thresholds of 0.8
  // and 0.5, a ratio of 0.9 gives the first type, 0.6 the second and 0.3 the third. A ratio equal
  // to a threshold has not crossed it yet.
  return static_cast<NoiseType>(static_cast<int>(first) + (ratio < threshold1) + (ratio < threshold2));
}

NoiseType ScenarioSpecialActionDuskbellDefine::GetBeforeNoiseTypeByDuskbell(float maxIntervalTime,
                                                                            float remainIntervalTime) {
  return LevelOf(NoiseType::DuskbellBeforeNoiseLevel1, remainIntervalTime / maxIntervalTime,
                 beforeEffectSwitchThreshold1, beforeEffectSwitchThreshold2);
}

NoiseType ScenarioSpecialActionDuskbellDefine::GetAfterNoiseTypeByDuskbell(float maxPlayingTime,
                                                                           float remainPlayingTime) {
  return LevelOf(NoiseType::DuskbellAfterNoiseLevel1, remainPlayingTime / maxPlayingTime, afterEffectSwitchThreshold1,
                 afterEffectSwitchThreshold2);
}

ErosionType ScenarioSpecialActionDuskbellDefine::GetErosionType(NoiseType noiseType) {
  // The two enums are matched by number, so the order of the Duskbell types in NoiseType matters.
  // Types with a number beyond Level4 share that level.
  if (noiseType >= NoiseType::DuskbellBeforeNoiseLevel1 && noiseType <= NoiseType::DuskbellAfterNoiseLevel3)
    return std::min(static_cast<ErosionType>(noiseType), ErosionType::Level4);
  Log::Error("noiseType [{}] not found", NameOf(noiseType));
  return ErosionType::None;
}

NoiseType ScenarioSpecialActionSnowDefine::GetBeforeNoiseType(float maxIntervalTime, float remainIntervalTime) {
  return LevelOf(NoiseType::SnowBeforeNoiseLevel1, remainIntervalTime / maxIntervalTime, beforeEffectSwitchThreshold1,
                 beforeEffectSwitchThreshold2);
}

constinit const NoiseRhythm NoiseRhythm::duskbell{
    .maxInterval = 6.7f,
    .reductions = 15,
    .increase = 1.0f / 60,
    .beforeType = ScenarioSpecialActionDuskbellDefine::GetBeforeNoiseTypeByDuskbell,
    .afterTime = 1.6f,
    .afterStep = 0.4f,
    .afterType = ScenarioSpecialActionDuskbellDefine::GetAfterNoiseTypeByDuskbell};
constinit const NoiseRhythm NoiseRhythm::snow{.maxInterval = 6,
                                              .reductions = 10,
                                              .increase = 0.025f,
                                              .beforeType = ScenarioSpecialActionSnowDefine::GetBeforeNoiseType,
                                              .afterTime = 1.5f,
                                              .afterStep = 1.5f,
                                              .afterType = [](float, float) { return NoiseType::SnowAfterNoise; }};

std::vector<NoiseRhythm::Burst> NoiseRhythm::Before() const {
  std::vector<Burst> bursts;
  const float reduction = maxInterval / reductions;
  // Each pause is as long as the time that remains. Snow starts with 0.15 s of noise and a pause
  // of 6 s, then 0.175 s and 5.4 s, and so on in steps of 0.6 s.
  for (float remain = maxInterval, length = firstBurstTime; remain > 0; remain -= reduction, length += increase)
    bursts.push_back({beforeType(maxInterval, remain), length, remain});
  return bursts;
}

std::vector<NoiseRhythm::Burst> NoiseRhythm::After() const {
  std::vector<Burst> bursts;
  // For duskbell the ratios 1, 0.75, 0.5 and 0.25 give the levels 1, 1, 2 and 3. A rounding
  // residue just above zero then adds a fifth burst, also of level 3. Snow reaches exactly zero
  // after its single burst.
  for (float remain = afterTime; remain > 0; remain -= afterStep)
    bursts.push_back({afterType(afterTime, remain), afterStep, 0});
  return bursts;
}

// --- The sequence

ScenarioNoiseAction::~ScenarioNoiseAction() {
  // The coroutine was started through CurrentScreen but works on the members of this object, so it
  // has to stop before they go.
  playCoroutine.Stop();
  if (initData.noiseController) initData.noiseController->GetObject().Destroy();
}

Routine ScenarioNoiseAction::OnLoad() {
  initData.noiseController->GetObject().SetActive(false);
  co_return;
}

void ScenarioNoiseAction::OnPlay() {
  // The exchange sets the flag and returns its old value, so further calls during the sequence do
  // nothing. PlayAfterNoiseEffect clears the flag, which lets OnRePlay start again.
  if (!std::exchange(isPlaying, true)) playCoroutine = CurrentScreen::Run(Play());
}

void ScenarioNoiseAction::OnRePlay() {
  if (isFinishNoise) OnPlay();
}

void ScenarioNoiseAction::OnPlayAtSkip() {
  // Set as soon as the closing bursts begin, so a tap during them can't start them over.
  if (alreadyPlayingSkipNoise) return;
  // Stopped before the handle is replaced, as two sequences would switch the same overlay on and
  // off.
  playCoroutine.Stop();
  SoundManager::Instance()->StopVoiceAll();
  playCoroutine = CurrentScreen::Run(PlayAfterNoiseEffect());
}

Routine ScenarioNoiseAction::Play() {
  OnBeforeNoise();
  // The overlay starts unseen, so that it has its material before the first burst.
  SceneObject& overlay = initData.noiseController->GetObject();
  const auto image = overlay.GetComponentInChildren<Graphic>(true);
  image->SetVisibility(0);
  overlay.SetActive(true);
  co_await NextFrame();
  overlay.SetActive(false);
  // Made visible again only after the object is switched off, so nothing of this preparation
  // shows.
  image->SetVisibility(1);

  co_await PlayBursts(rhythm.Before());
  co_await PlayAfterNoiseEffect();
}

Routine ScenarioNoiseAction::PlayAfterNoiseEffect() {
  alreadyPlayingSkipNoise = true;
  OnAfterNoise();
  co_await PlayBursts(rhythm.After());
  HideNoise();
  isPlaying = false;
  isFinishNoise = true;
  // Comes last, so that a callback which asks IsFinished or replays the action finds the flags
  // already settled.
  initData.onFinish(QuestStoryEffectType::specialAction);
}

// The list is taken by value, so the coroutine owns it across its waits.
Routine ScenarioNoiseAction::PlayBursts(std::vector<NoiseRhythm::Burst> bursts) {
  for (const auto& burst : bursts) {
    initData.noiseController->SetNoiseType(burst.type);
    co_await NextFrame();
    OnShowNoise(burst.type);
    initData.noiseController->GetObject().SetActive(true);
    co_await Seconds(burst.playingTime);
    // A pause of 0 marks a closing burst. The overlay then stays on into the next one, and
    // PlayAfterNoiseEffect hides it once at the end.
    if (burst.pause <= 0) continue;
    HideNoise();
    co_await Seconds(burst.pause);
  }
}

void ScenarioNoiseAction::HideNoise() {
  initData.noiseController->GetObject().SetActive(false);
  OnHideNoise();
}

// --- Its two kinds

DuskbellErosionParagraphSet DuskbellErosionParagraphSet::Read(const Json& data) {
  DuskbellErosionParagraphSet set{.erosionLevel = data["level"].Int()};
  for (const Json& paragraph : data["paragraphs"].Items())
    set.erosionParagraphList.push_back(ParagraphObject::Read(paragraph));
  return set;
}

Routine ScenarioSpecialActionDuskbellView::OnLoad() {
  co_await ScenarioNoiseAction::OnLoad();
  // The callback holds its own copy of this pointer, so a late answer still has a place to go if
  // the coroutine is gone by then.
  const auto answer = MakePtr<std::optional<GetScenarioStoryMstRes>>();
  CurrentScreen::Send<IScenarioEventHandler>([&](IScenarioEventHandler& screen) {
    screen.OnGetQuestStoryMstList(ScenarioSpecialActionDuskbellDefine::StoryIndexByErosionText,
                                  ScenarioSpecialActionDuskbellDefine::StoryNoByErosionText,
                                  [answer](const GetScenarioStoryMstRes& pages) { *answer = pages; });
  });
  co_await Until([&] { return answer->has_value(); });
  for (const auto& record : (*answer)->varekQuestStoryMstList)
    duskbellErosionParagraphSetList.push_back(
        DuskbellErosionParagraphSet::Read(Json::Parse(record.storyText).value_or(Json())));
}

void ScenarioSpecialActionDuskbellView::OnBeforeNoise() {
  displayWords = initData.baseTextContainer->GetComponentsInChildren<BaseText>();
  // Both lists are filled anew at each start and match by index, which OnHideNoise needs to put
  // every word back in its place.
  originalWords.clear();
  for (const auto& word : displayWords) originalWords.push_back(word->m_BaseText->GetText());
}

void ScenarioSpecialActionDuskbellView::OnShowNoise(NoiseType type) {
  const auto set = std::ranges::find(duskbellErosionParagraphSetList,
                                     static_cast<int>(ScenarioSpecialActionDuskbellDefine::GetErosionType(type)),
                                     &DuskbellErosionParagraphSet::erosionLevel);
  // With no words for this level the page keeps its text, and only the noise shows.
  if (set == duskbellErosionParagraphSetList.end() || set->erosionParagraphList.empty()) return;
  std::vector<std::string> eroded;
  for (const auto& line : set->erosionParagraphList.front().lineObjs)
    for (const auto& word : line.splitedWords) eroded.push_back(word.word);
  ShowWords(eroded);
}

// Texts for which there is no word stay as they are.
void ScenarioSpecialActionDuskbellView::ShowWords(const std::vector<std::string>& words) {
  for (size_t i = 0; i < std::min(words.size(), displayWords.size()); i++) {
    displayWords[i]->SetBaseText(words[i], static_cast<int>(displayWords[i]->m_BaseText->FontSize()));
    // The new word may differ in width, so its row has to be arranged again.
    displayWords[i]->GetComponentInParent<SentenceRow>()->Arrange();
  }
}

// Runs on both ways to the end, so the sound comes whether or not the player skips.
void ScenarioSpecialActionSnowView::OnAfterNoise() {
  SoundManager::Instance()->LoadCueSheet(seCueSheetName);
  SoundManager::Instance()->Play(seCueSheetName, seCueName);
}

}  // namespace Varek::View::Scenario
