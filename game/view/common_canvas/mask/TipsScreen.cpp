/*
 * Picks hints that fit the kind of loading, builds a page for each and fades them in. SetTips
 * chooses from the list given to Init, so without that it finds none and hides the scroll view.
 * Pages live until the screen is disabled or SetTips replaces them.
 */
#include "game/view/common_canvas/mask/TipsScreen.h"

#include "common/util/CollectionUtil.h"
#include "engine/motion/Tween.h"
#include "engine/ui/CanvasGroup.h"

namespace Varek::View::CommonCanvas {

namespace {

constexpr size_t tipsAtOnce = 3;

// Those without a rate come last.
size_t Draw(const std::vector<TipsMstModel>& tips) {
  // Walks along the rates until the drawn number is used up. With rates 1, 0 and 3, a draw of 0
  // gives the first and 1 to 3 the last. Negative rates count as 0.
  int total = 0;
  for (const auto& tip : tips) total += std::max(0, tip->rate);
  if (total == 0) return 0;
  int left = Random::Range(0, total);
  size_t index = 0;
  while ((left -= std::max(0, tips[index]->rate)) >= 0) index++;
  return index;
}

}  // namespace

std::vector<TipsMstModel> TipsScreen::Choose(const std::vector<TipsMstModel>& tips, TipsType tipsType) {
  // Shuffled first, since Draw takes the front one when no rate is left.
  auto fitting = Shuffle(Distinct(tips, [](const TipsMstModel& tip) { return tip->tipsMstId; }));
  std::erase_if(fitting, [tipsType](const TipsMstModel& tip) { return !tip.IsFor(tipsType); });
  if (tipsType == TipsType::Character || fitting.size() <= tipsAtOnce) return fitting;
  std::vector<TipsMstModel> drawn;
  while (drawn.size() < tipsAtOnce) {
    const auto at = fitting.begin() + static_cast<ptrdiff_t>(Draw(fitting));
    drawn.push_back(*at);
    // Taken out so that it can't be drawn twice.
    fitting.erase(at);
  }
  // High rates tend to be drawn early; this keeps them from leading the pages.
  return Shuffle(std::move(drawn));
}

void TipsScreen::SetTips(TipsType tipsType) {
  SceneObject& content = *tipsScrollView->Content();
  while (!content.Children().empty()) content.Children().back()->DestroyNow();
  for (const TipsMstModel& tip : Choose(tips, tipsType)) {
    const Ref<TipsView> page = tip.IsAboutCharacter() ? Ref<TipsView>(Instantiate(characterTipsViewPref, &content))
                                                      : Instantiate(captureTipsViewPref, &content);
    page->GetObject().SetActive(true);
    page->Init(tip);
  }
  const auto pages = static_cast<int>(content.Children().size());
  tipsScrollView->GetObject().SetActive(pages > 0);
  tipsScrollView->InitScrollSnapSelector(pages, 1, 0, 0, true);
  tipsScrollView->InitPosition(0, 0);
}

// What is behind them is covered at once.
void TipsScreen::OnEnable() {
  constexpr double fadeTime = 0.2;
  const auto group = tipsScrollView->GetObject().NeedComponent<CanvasGroup>();
  // Ends a fade still running from the last time.
  Tween::Kill(group);
  group->SetAlpha(0);
  Tween::Fade(group, 1, fadeTime).SetUnscaled();
}

void TipsScreen::OnDisable() {
  for (SceneObject* page : tipsScrollView->Content()->Children()) page->Destroy();
}

}  // namespace Varek::View::CommonCanvas
