/*
 * Plays the moment in which a job grows and fills the view of the result. JobGrowthStage::Play
 * puts up the mask, starts the sound and waits for JobGrowthEffect, which ends with its animation,
 * a skip or a time limit. One of the three Init methods of JobMergeEffectView opens the result,
 * lists the unlocked abilities and lets ShowStep choose headline and visible parts. The job must
 * already have grown by then, because the new values are read from it.
 */
#include "game/view/job/JobMergeEffectView.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/ui/Canvas.h"
#include "game/global/language/TextKey.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/navigator_talk/UntilOrAfter.h"

namespace Varek::View::Job {

using Card::ShowPart;

static constexpr const char* labelColor = "E0D8CB";

void ShowFace(JobParts& tile, const Ptr<CharacterModel>& job) {
  tile.InitializeForList(job, false);
  // Comes after the initialisation, so that nothing set up there leaves the tile clickable.
  tile.SetInteractable(false);
}

void JobLevelChange::Show(const std::string& before, const std::string& after) {
  beforeText->SetText(before);
  afterText->SetText(after);
}

void JobMergeEffectView::OnCreate() {
  closeButton->onClick.Add([this] { Close(); });
}

bool JobMergeEffectView::Close() {
  // Read before the object is switched off, or the answer would always be false.
  const bool wasOpen = GetObject().IsActiveSelf();
  GetObject().SetActive(false);
  return wasOpen;
}

void JobMergeEffectView::Open(const Ptr<CharacterModel>& job) {
  GetObject().SetActive(true);
  content->jobNameValueText->SetText(job->Name());
  ShowFace(*content->characterParts, job);
}

// Only the old level is passed in. A job that went from 10 to 15 comes with beforeLevel 10 and a
// Level of 15, and those two also bound the search for unlocked abilities.
void JobMergeEffectView::MergeInit(const Ptr<CharacterModel>& job, int beforeLevel, const Abilities& abilities) {
  Open(job);
  const auto level = [](int value) { return LevelPrefix() + ValueText::Grouped(value); };
  content->levelUpParts->Show(level(beforeLevel), level(job->Level()));
  SetCharacterMergeEffectView(content->characterSkillListView->InitRangeAcquired(
                                  abilities, job, beforeLevel, job->Level(), true, false, labelColor) > 0);
}

void JobMergeEffectView::LimitBreakInit(const Ptr<CharacterModel>& job, int beforeMaxLevel,
                                        const Abilities& abilities) {
  Open(job);
  constexpr TextKey maxWord{50546};
  const auto level = [&](int value) { return maxWord() + " " + LevelPrefix() + ValueText::Grouped(value); };
  content->levelUpParts->Show(level(beforeMaxLevel), level(job->MaxLevel()));
  SetCharacterLimitBreakEffectView(content->characterSkillListView->InitRangeAcquired(
                                       abilities, job, beforeMaxLevel, job->MaxLevel(), true, false, labelColor) > 0);
}

// The old cap stays unnamed because this step hides the level change and looks up its abilities by
// the new cap alone.
void JobMergeEffectView::AwakenedInit(const Ptr<CharacterModel>& job, int,
                                      const std::vector<JobAwakeningAbilityMstModel>& abilities) {
  Open(job);
  SetCharacterAwakenedEffectView(
      content->characterSkillListView->InitRangeAcquired(abilities, job->MaxLevel(), true, false, labelColor) > 0);
}

void JobMergeEffectView::ShowStep(Step step, bool showTextParts) {
  // Indexed by Step, so the rows must keep the order of that enum. LimitBreak is 1 and takes the
  // second row, which shows both the job and its levels.
  static constexpr struct {
    TextKey headline, skillHeading;
    bool showsJob, showsLevels;
  } looks[] = {{{935200}, {935203}, false, true}, {{935201}, {935204}, true, true}, {{935202}, {935205}, true, false}};
  const auto& look = looks[static_cast<size_t>(step)];
  headlineText->SetText(look.headline());
  content->jobSkillHeadingText->SetText(look.skillHeading());
  ShowPart(content->characterParts, look.showsJob);
  ShowPart(content->jobNameValueText, look.showsJob);
  ShowPart(content->levelUpParts, look.showsLevels);
  ShowPart(content->jobSkillHeadingText, showTextParts);
}

// The job is taken by value because the routine goes on after its first wait, when a caller's
// reference might be gone.
Routine JobGrowthEffect::Play(Ptr<CharacterModel> job) {
  constexpr double longest = 6;
  GetObject().SetActive(true);
  ShowFace(*jobParts, job);
  co_await NavigatorTalk::UntilOrAfter(longest, [this] {
    // Skip switches the object off, which ends the wait at the next check. The state's name is
    // tested too, since an earlier state can also have run to its end; the time limit covers a
    // state that is never reached.
    const AnimatorStateInfo state = animator->CurrentState();
    return !GetObject().IsActiveSelf() || (state.IsName("MergeEffectStatus") && state.normalizedTime >= 1);
  });
  GetObject().SetActive(false);
}

// It has the footer's layer.
void JobGrowthStage::OnCreate() { GetObject().NeedComponent<Canvas>()->SetOrder(1); }

Routine JobGrowthStage::Play(Ptr<CharacterModel> job, SoundPlayData sound) {
  // Goes up before anything else, and stays up after the effect: Play doesn't lower it, so the
  // caller does that with Cover(false).
  Cover(true);
  SoundManager::Instance()->Play(sound);
  co_await effect->Play(std::move(job));
}

}  // namespace Varek::View::Job
