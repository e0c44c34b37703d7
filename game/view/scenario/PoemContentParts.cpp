/*
 * Plays one column of a poem page by page: the picture opens through a mask and pans, the verses
 * appear one after another, and the voice starts with the first of them. SetCurrentStoryIndex
 * keeps the index before the current one, and comparing the two pages decides whether the picture
 * has to change at all. Delayed steps run as tasks of this component, so stopping its tasks
 * cancels whatever has not happened yet. A page goes from PlayPoem, perhaps through StartSkip, to
 * the clearing animations and then ClearText, which empties the column for the next verses.
 */
#include "game/view/scenario/PoemContentParts.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/data/Text.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/asset_bundle/story/StoryAssetLoader.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/voice/CharacterVoiceManager.h"

namespace Varek::View::Scenario {

namespace {

constexpr float limit = 0.02f, imageMoveDistance = 100, sidewaysMoveDistance = 150;
// All times here are in seconds.
constexpr double animationStartDelay = 3, nextStringStartDelay = 2, panOverrun = 4;
constexpr double revealDelay = 0.2, revealTime = 1.5, clearTime = 2, leaveTime = 0.5;
constexpr double dismissStep = 0.07;
constexpr int dismissSteps = 4;

// From the end of a pan to its start.
Vector2 WayAgainst(PoemContentParts::Direction direction) {
  using enum PoemContentParts::Direction;
  // The picture starts at its end position plus this vector, so the signs are reversed: for Up it
  // starts 100 below and rises. Down and any number outside the enum start 100 above.
  switch (direction) {
    case Up: return {0, -imageMoveDistance};
    case Right: return {-sidewaysMoveDistance, 0};
    case Left: return {sidewaysMoveDistance, 0};
    case Down: break;
  }
  return {0, imageMoveDistance};
}

// A voice needs both the sheet and the name within it.
bool HasVoice(const PoemContentParts::Page& page) {
  return !page->voiceQueueSheet.empty() && !page->voiceQueueName.empty();
}

}  // namespace

void PoemPicture::OnCreate() {
  const auto material = Material::Of("Cutoff");
  material->SetTexture("_MaskTex",
                       SpriteSource::FindTexture(maskTextures->at(Random::Range(0, int(maskTextures->size())))));
  material->SetFloat("_Limit", limit);
  maskImage->SetMaterial(material);
  SetCutoff(cutoffOrigin);
}

void PoemPicture::SetSprite(const SpritePtr& sprite) {
  backgroundImage->SetSprite(sprite);
  backgroundImage->GetObject().SetActive(true);
}

void PoemPicture::SetBackgroundBlurEnable(bool enabled) { canvas->SetLayer(enabled ? blurredLayer : sharpLayer); }

// Remembers the value as well as sending it to the material, so that a later animation can start
// from where this one stopped.
void PoemPicture::SetCutoff(float value) { maskImage->Material()->SetFloat("_Cutoff", currentCutoff = value); }

Tween PoemPicture::PlayMaskAnimation(std::optional<float> startCutOff, float endCutOff, double duration) {
  // Two running animations would both write the cutoff, so the earlier one has to end first.
  masking.Kill();
  SetCutoff(startCutOff.value_or(currentCutoff));
  return masking = Tween::Value(currentCutoff, endCutOff, duration, [this](float value) {
                     SetCutoff(value);
                   }).SetTarget(this);
}

void PoemContentParts::Initialize(std::vector<Page> pages) {
  storyMstModelList = std::move(pages);
  // Equal indices make IsChangeBackground true, so the first page brings its picture in with the
  // full animation.
  prevStoryIndex = currentStoryIndex = 0;
  SetBackgroundBlurEnable(true);
  Log::Debug("Poem SentenceContainer Width : {}", sentenceContainer->Width());
}

// For a text with line breaks this is 2 s for each break plus 3 s. Four verses have three breaks:
// 2 * 3 + 3 = 9 s, which is when the last verse appears on a page with a new picture.
double PoemContentParts::NextStoryStartDelay() const {
  const std::string& text = CurrentStoryMstModel()->storyText;
  if (text.empty()) return nextStringStartDelay;
  return nextStringStartDelay * static_cast<double>(std::ranges::count(text, '\n')) + animationStartDelay;
}

// The same picture at another position counts as a change too, and so does a page missing on
// either side.
bool PoemContentParts::IsChangeBackground() const {
  const Page before = PageAt(prevStoryIndex), now = CurrentStoryMstModel();
  return prevStoryIndex == currentStoryIndex || !before || !now || before->assetBundleName != now->assetBundleName ||
         before->bgResourceName != now->bgResourceName || before->positionX != now->positionX ||
         before->positionY != now->positionY;
}

bool PoemContentParts::IsAnimationEnd() const {
  const Page page = CurrentStoryMstModel();
  if (isSkip || !page) return true;
  return isPlayVoice && !SoundManager::Instance()->IsPlaying(page->voiceQueueSheet, page->voiceQueueName);
}

Routine PoemContentParts::LoadBackgroundSprite() {
  const Page page = CurrentStoryMstModel();
  if (!page) co_return;
  const int index = currentStoryIndex;
  const auto sprite = co_await StoryAssetLoader::LoadBackgroundSprite(page->assetBundleName, page->bgResourceName);
  // The column may have moved to another page while the picture loaded; a late picture is then
  // dropped instead of replacing the newer one.
  if (sprite && index == currentStoryIndex) picture->SetSprite(sprite);
}

void PoemContentParts::After(double seconds, Callback<> action) {
  StartTask(CoroutineUtil::WaitAndExecute(seconds, std::move(action)));
}

void PoemContentParts::PlayPoem() {
  isSkip = isPlayVoice = false;
  if (!CurrentStoryMstModel()) return;
  // A new picture gets 3 s to open before the first verse and the voice; over a picture that
  // stays, both begin without that wait.
  const double delay = IsChangeBackground() ? animationStartDelay : 0;
  PlayTextAnimation(delay);
  PlayBackgroundAnimation();
  After(delay, [this] { PlayVoice(); });
}

void PoemContentParts::PlayTextAnimation(double delay) {
  const auto poem = LocalizationManager::LocalizePoemWithReplaceEN(CurrentStoryMstModel()->questStoryMstId);
  sentenceContainer->SetEnglish(poem.isReplaceEnglish);
  const int size = sentenceContainer->GetLanguageTextSize(LanguageTextSetting::BASE);
  // A column that doesn't wrap has no width limit, so no verse is broken for its length.
  const float poemLimitWidth = sentenceContainer->Wraps() ? sentenceContainer->Width() : INFINITY;
  const auto lines = Split(poem.text, "\n");
  for (int number = 0; number < std::ssize(lines); number++) {
    // A verse too long for the width goes on in further rows. They share its number and so appear
    // together.
    for (RowFiller filler(Trim(lines[number]), RowFiller::MeasureWith(poemTextPrefab, size)); !filler.IsDone();) {
      const auto row = sentenceContainer->AddRow();
      row->GetObject().SetName(fmt::format("line{}", number));
      sentenceContainer->AddSeparator();
      float rowWidth = 0;
      const auto text = row->Add(poemTextPrefab, filler.Fill(rowWidth, poemLimitWidth), size);
      const auto piece = storyLineList.emplace_back(&text->GetObject());
      if (lines.size() == 1) TextAnimation::Reveal(*piece);
      // With a delay of 3, the third verse has number 2 and appears after 3 + 2 * 2 = 7 s. The
      // piece is captured by value, so the task holds its own reference.
      After(delay + nextStringStartDelay * number, [piece] { TextAnimation::Reveal(*piece); });
    }
  }
  sentenceContainer->Arrange();
}

void PoemContentParts::PlayBackgroundAnimation() {
  const Page page = CurrentStoryMstModel();
  // A coordinate of 0 stands for the authored one: with the default target, x 0 and y -300 give
  // (0, -300), while y 0 gives -420.
  const Vector2 end{page->positionX != 0 ? static_cast<float>(page->positionX) : targetPosition->x,
                    page->positionY != 0 ? static_cast<float>(page->positionY) : targetPosition->y};
  Transform& place = picture->GetObject().GetTransform();
  pan.Kill();
  // The old pan is already stopped, so a picture that stays is put straight at its end position.
  if (!IsChangeBackground()) return place.SetAnchoredPosition(end);
  place.SetAnchoredPosition(end + WayAgainst(static_cast<Direction>(page->direction)));
  picture->PlayMaskAnimation(PoemPicture::cutoffOrigin, PoemPicture::cutoff, revealTime)
      .SetDelay(revealDelay)
      .SetEase(Ease::InOutQuint);
  // The pan outlasts the start of the last verse by 4 s, so the picture is still moving then: 9 +
  // 4 = 13 s for four verses.
  pan = Tween::Move(picture, end, NextStoryStartDelay() + panOverrun).SetEase(Ease::OutSine);
}

void PoemContentParts::PlayVoice() {
  const Page page = CurrentStoryMstModel();
  // The flag is set just when there is a voice, and it keeps a skip from starting the same voice
  // twice.
  if (HasVoice(page) && !std::exchange(isPlayVoice, true)) CharacterVoiceManager::PlayQuestStoryMstRecord(*page);
}

void PoemContentParts::StartSkip() {
  if (std::exchange(isSkip, true)) return;
  // This also cancels the delayed voice, which is why PlayVoice is called directly afterwards.
  StopAllTasks();
  PlayVoice();
  for (const auto& line : storyLineList) TextAnimation::ShowAtOnce(*line);
}

void PoemContentParts::PlayClearTextAnimation() {
  // Verses still waiting to appear must not do so while the others leave.
  StopAllTasks();
  clearingText = StartTask(DismissLines());
}

Routine PoemContentParts::DismissLines() {
  for (const auto& line : storyLineList)
    After(dismissStep * Random::Range(1, dismissSteps + 1), [line] { TextAnimation::Dismiss(*line); });
  co_await Seconds(dismissStep * dismissSteps);
}

void PoemContentParts::PlayClearBackgroundAnimation() {
  // The comparison is between the previous and the current index, so it speaks for the coming page
  // only once SetCurrentStoryIndex has moved on.
  picture->SetBackgroundBlurEnable(IsChangeBackground());
  if (IsChangeBackground()) clearingPicture = picture->PlayMaskAnimation({}, PoemPicture::cutoffOrigin, clearTime);
}

// Closes the mask whether or not the picture changes, and in 0.5 s instead of 2.
void PoemContentParts::PrepareTransitionScene() {
  picture->SetBackgroundBlurEnable(true);
  clearingPicture = picture->PlayMaskAnimation({}, PoemPicture::cutoffOrigin, leaveTime);
}

void PoemContentParts::ClearText() {
  StopAllTasks();
  storyLineList.clear();
  sentenceContainer->Clear();
}

}  // namespace Varek::View::Scenario
