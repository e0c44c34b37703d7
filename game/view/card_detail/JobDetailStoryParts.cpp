/*
 * Fills the story page with the story up to the level reached, a notice about the next locked
 * part, and the large art. SwitchView applies the zoom, fills the text and then starts a task that
 * loads the art, and the handle of that task answers IsCreatingCharacterSpine. The zoom flag
 * outlives a change of job, and while it is set the text, the overlay and the button back to the
 * status page are hidden.
 */
#include "game/view/card_detail/JobDetailStoryParts.h"

#include "common/asset_bundles/AssetBundleManager.h"
#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "game/event_handler/character/CharacterDetailEvents.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::CardDetail {

using Card::ShowPart;

namespace {
constexpr Vector2 spineDefaultPosition{0, 95}, spineDefaultScale{0.85f, 0.85f};
constexpr Vector2 spineZoomPosition{0, -50}, spineZoomScale{1.2f, 1.2f};
}  // namespace

void JobStoryParts::Init(const CharacterModel& job, std::vector<Model::Mst::CharacterStoryMstModel> stories,
                         bool isCharacterData) {
  Log::Debug("{}", stories.size());
  // A scroll still in motion from the previous job would otherwise run on over the new text.
  StopMovement();
  SetNormalizedPosition({0, 1});
  // Without character data the job counts as level 1, whatever its model says.
  const int level = isCharacterData ? job.Level() : 1;
  // The loop below stops at the first locked part, so the parts must be in order of level. The
  // sort is stable, which keeps parts of equal level in their given order, and it works on this
  // method's own copy.
  std::ranges::stable_sort(stories, {}, [](const auto& step) { return step->releaseLevel; });
  std::string story;
  size_t open = 0;
  // With release levels 1, 10 and 20 and a job at level 10, two parts open. The index then stands
  // at 2, so the notice names part 3 and level 20.
  for (; open < stories.size() && stories[open]->releaseLevel <= level; open++) story += stories[open]->story + "\n\n";
  // Each part brings two line breaks, and one of the last pair is dropped. The test is needed
  // because pop_back on an empty string is undefined.
  if (open > 0) story.pop_back();
  SetStoryValueView(story);
  const bool isLocked = open < stories.size();
  ShowPart(page->storyLockTitleValueText, isLocked);
  ShowPart(page->storyLockValueText, isLocked);
  if (isLocked) SetStoryLockValueView(static_cast<int>(open) + 1, stories[open]->releaseLevel);
}

// The title comes from a sample of two lines that is written for the sixth part.
void JobStoryParts::SetStoryLockValueView(int storyValueNum, int releaseLevel) {
  const auto lines = Split(LocalizationManager::Localize(20478), "\n");
  const bool isSample = lines.size() == 2;
  const std::string number = std::to_string(storyValueNum);
  // For part 3 the 6 in the sample's first line becomes a 3. If the text does not split into
  // exactly two lines, the title is "CharacterStory.3" and the level below uses the "Lv." label.
  page->storyLockTitleValueText->SetText(isSample ? Replace(lines[0], "6", number) : "CharacterStory." + number);
  page->storyLockValueText->SetText(fmt::format(
      "{} {} {}",
      Trim(isSample ? LocalizationManager::LocalizeScript("レベル") : LocalizationManager::LocalizeScript("Lv.")),
      releaseLevel, Trim(LocalizationManager::LocalizeScript("で解放"))));
}

void JobDetailStoryParts::OnCreate() {
  zoomButton->onClick.Add([this] { OnSetJobCharacterZoomChangeView(); });
}

void JobDetailStoryParts::SwitchView(bool isPartsShow, const JobDetail& detail) {
  GetObject().SetActive(isPartsShow);
  if (!isPartsShow) return;
  // The zoom may still be set from the job before, so it is applied before the page is filled.
  ShowZoom();
  const auto& teller = *detail.storyCharacterModel;
  jobStoryParts->Init(teller, detail.stories, teller.CharacterDataId() > 0);
  // Stops the routine of an earlier job, which could otherwise enable the status button while the
  // new art is still loading.
  StopAllTasks();
  creation = StartTask(CreateJobVisualSpine(detail.characterModel));
  // In the zoom the story is hidden, so the screen is not told that it is open.
  if (isZoomView) return;
  CurrentScreen::Send<ICharacterDetailEventHandler>(
      [this](auto& screen) { screen.OnCheckStoryOpen(&jobStoryParts->GetObject()); });
}

void JobDetailStoryParts::OnSetJobCharacterZoomChangeView() {
  isZoomView = !isZoomView;
  ShowZoom();
}

void JobDetailStoryParts::ShowZoom() {
  ShowPart(jobStoryParts, !isZoomView);
  ShowPart(jobCharacterOver, !isZoomView);
  ShowPart(statusChangeButton, !isZoomView);
  Transform& art = characterSpineShaderView->GetObject().GetTransform();
  art.SetAnchoredPosition(isZoomView ? spineZoomPosition : spineDefaultPosition);
  art.SetScale(isZoomView ? spineZoomScale : spineDefaultScale);
}

// This ends also when the job has no art, or when that is late.
Routine JobDetailStoryParts::CreateJobVisualSpine(Ptr<CharacterModel> job) {
  // Keeps the user from going back to the status page by this button until the wait below ends.
  statusChangeButton->SetInteractable(false);
  // The art of the previous job must not stay on view during the load. The callback shows the
  // figure again.
  ShowPart(characterSpineShaderView, false);
  characterSpineShaderView->SetSpine(std::move(job), false, true, {},
                                     [this] { ShowPart(characterSpineShaderView, true); });
  co_await Until([this] { return !characterSpineShaderView->IsLoading() || AssetBundleManager::IsPatienceOver(); });
  statusChangeButton->SetInteractable(true);
}

}  // namespace Varek::View::CardDetail
