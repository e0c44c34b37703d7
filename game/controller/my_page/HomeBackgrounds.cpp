/*
 * Loads, chooses and switches the pictures behind the home screen. MakeOwn has to run first, for
 * the other methods take the head of backgroundList as the screen's own background, which stands
 * in when a picture is missing. SetBackground then adds the offered ones and shows the chosen one;
 * ShowNext goes round the list. Two indices keep apart what was last asked for (current) and what
 * was last fully shown (shown), and a forceBackgroundPopupMessage takes the choice from the
 * player.
 */
#include "game/controller/my_page/HomeBackgrounds.h"

#include "engine/render/PictureFile.h"
#include "engine/ui/AppearsWhole.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "game/view/effect/BlossomAnimationPlayer.h"

namespace Varek::Controller::MyPage {

using Data::MyPage::MyPageBackgroundValue;

namespace {

constexpr int defaultBackgroundId = 0;

Routine LoadEffect(std::string bundle, std::string name, std::shared_ptr<Ptr<Prefab>> loaded) {
  if (!bundle.empty() && !name.empty()) *loaded = co_await VarekAssetLoader::LoadPrefabFromAssetBundle(bundle, name);
}

}  // namespace

void HomeBackgrounds::MyPageBackground::SetActive(bool isActive) const {
  for (const auto& object : {frontObject, backObject})
    if (object) object->SetActive(isActive);
}

void HomeBackgrounds::MakeOwn() {
  const DecodesWhenDrawn decodes;
  const auto terrace = Prefabs::Instantiate("Prefab/Varek/MyPage/HomeTerrace", Home().backCanvas.Get());
  terrace->SetActive(false);
  backgroundList = {{.id = defaultBackgroundId, .backObject = terrace}};
}

Routine HomeBackgrounds::SetBackground(std::optional<Offer> offer, bool isTutorial) {
  if (offer && offer->isForceBackground) forceBackgroundPopupMessage = offer->forceBackgroundPopupMessage;
  // In the tutorial an empty offer stands in, so that only the screen's own background is left.
  co_await CreateSwitchableBackground(offer && !isTutorial ? *offer : Offer());
  ShowChangeButton();
  // Set before the call below, which does nothing without it.
  isChosen = true;
  HideCommonBackground();
}

Routine HomeBackgrounds::CreateSwitchableBackground(Offer offer) {
  // As long as backgroundList holds just the screen's own at the start, ids runs in step with it,
  // and a place in one is a place in the other: with ids 0, 4 and 7, a chosen 7 is shown as index
  // 2.
  std::vector ids{defaultBackgroundId};
  for (const auto& info : offer.backgroundInfoList) {
    auto made = co_await CreateSpecialBackEffect(info.specialBackgroundDustEffectInfo.value_or(EffectInfo()));
    made.id = info.id;
    if (made.backObject)  // the season's effect stays before it
      made.backObject->SetSiblingIndex(backgroundList.front().backObject->SiblingIndex() + 1);
    made.SetActive(false);
    backgroundList.push_back(made);
    ids.push_back(info.id);
  }
  auto stored = StoredValueBase::GetValue<MyPageBackgroundValue>();
  // Has to come before the ids are marked as viewed, or none would count as new. The value is
  // saved before Show, which may read it again and write it back.
  const int chosen = Choose(ids, offer, stored);
  for (const int id : ids) stored.AddViewedBackgroundId(id);
  StoredValueBase::SetValue(stored);
  co_await Show(std::ranges::find(ids, chosen) - ids.begin());
}

// A forced id wins if it is on offer, then the highest one not yet viewed, then the stored one,
// then the default. With ids 0, 4 and 7 and none forced: an unseen 7 gives 7; if all are seen, a
// stored 4 gives 4 and a stored 9 gives 0.
int HomeBackgrounds::Choose(const std::vector<int>& ids, const Offer& offer, const MyPageBackgroundValue& stored) {
  if (offer.isForceBackground && std::ranges::count(ids, offer.forceBackgroundId)) return offer.forceBackgroundId;
  int newest = defaultBackgroundId;
  for (const int id : ids)
    if (!stored.HasViewed(id)) newest = std::max(newest, id);
  if (newest != defaultBackgroundId) return newest;
  return std::ranges::count(ids, stored.currentBackgroundId) ? stored.currentBackgroundId : defaultBackgroundId;
}

// What didn't come is none. Arrival's tasks go on while a movie or a detail screen covers the home screen.
RoutineOf<HomeBackgrounds::MyPageBackground> HomeBackgrounds::CreateSpecialBackEffect(EffectInfo info) {
  const auto front = std::make_shared<Ptr<Prefab>>(), back = std::make_shared<Ptr<Prefab>>();
  // Front and back load side by side, each into its own shared slot, which stays empty if a name
  // is empty.
  const auto frontLoad =
      Home().Arrival().StartTask(LoadEffect(info.frontEffectAssetBundleName, info.frontEffectResourceName, front));
  co_await LoadEffect(info.backEffectAssetBundleName, info.backEffectResourceName, back);
  co_await frontLoad;
  MyPageBackground made{.displayType = info.displayType};
  const DecodesWhenDrawn decodes;
  if (*front) {
    made.frontObject = (*front)->Instantiate(Home().pageParts.Get());
    made.frontObject->SetSiblingIndex(Home().extraMissionContentParts->GetObject().SiblingIndex());  // under the panel
  }
  if (*back) made.backObject = (*back)->Instantiate(Home().backCanvas.Get());
  co_return made;
}

Routine HomeBackgrounds::ShowSeasonEffect(EffectInfo info) {
  const auto effect = co_await CreateSpecialBackEffect(info);
  if (!effect.frontObject || !effect.backObject) co_return;
  const auto front = effect.frontObject->GetComponent<View::Effect::BlossomAnimationPlayer>();
  const auto back = effect.backObject->GetComponent<View::Effect::BlossomBackCanvasRefrence>();
  if (front && back) front->SetBackCanvas(back, info.displayType, info.effectRateInfo.value_or(EffectRateInfo()));
}

// The one before stays until the new one's pictures can be drawn.
Routine HomeBackgrounds::Show(size_t index) {
  current = index;
  if (!forceBackgroundPopupMessage) {  // the player's own choice returns after the season
    auto stored = StoredValueBase::GetValue<MyPageBackgroundValue>();
    stored.currentBackgroundId = backgroundList[index].id;
    StoredValueBase::SetValue(stored);
  }
  const auto back = WithPicture(index).backObject;
  back->SetActive(true);
  const auto whole = back->NeedComponent<AppearsWhole>();
  while (!whole->HasAppeared()) co_await NextFrame();
  ShowOnly(index);
  Home().spineContainer->spineRimLightView->SetRimLightByBackgroundDisplayType(backgroundList[index].displayType);
}

void HomeBackgrounds::ShowOnly(size_t index) {
  shown = index;
  for (const auto& background : backgroundList) background.SetActive(&background == &backgroundList[index]);
  // Comes after the loop, since that has switched off the screen's own background, which is needed
  // again when the chosen one has no back object.
  WithPicture(index).SetActive(true);
}

// The screen's own stands in for one that has no picture, or whose picture didn't come.
const HomeBackgrounds::MyPageBackground& HomeBackgrounds::WithPicture(size_t index) const {
  return backgroundList[index].backObject ? backgroundList[index] : backgroundList.front();
}

void HomeBackgrounds::ShowNext() {
  if (backgroundList.size() < 2) return;
  if (!forceBackgroundPopupMessage) {
    change.Stop();  // who goes on before a background has come doesn't wait for it
    // Takes away a background that was still getting ready. With three backgrounds, 0 shown and 1
    // on its way, a tap returns to 0 and sets out for (1 + 1) % 3 = 2.
    ShowOnly(shown);
    change = Home().Arrival().StartTask(Show((current + 1) % backgroundList.size()));
    return;
  }
  Home().OnShowPopup(BaseController::CommonOKPopupName,
                     GeneralPopupView::InitData{.description = *forceBackgroundPopupMessage});
}

void HomeBackgrounds::ShowChangeButton() {
  const auto& story = Home().myPageFadeView->myPageStoryPopUpParts;
  story->SetBackgroundChangeButtonActive(backgroundList.size() > 1 && forceBackgroundPopupMessage != "");
  story->SetBackgroundChangeButtonGrayout(forceBackgroundPopupMessage.has_value());
}

bool HomeBackgrounds::Has(int backgroundId) const {
  return std::ranges::count(backgroundList, backgroundId, &MyPageBackground::id) > 0;
}

// BackCanvas is shared with other screens, so it is emptied only while the home screen's own
// object is active.
void HomeBackgrounds::HideCommonBackground() const {
  if (isChosen && backgroundList.size() > 1 && Home().GetObject().IsActive())
    BackCanvas::Instance()->Init(BackType::None);
}

}  // namespace Varek::Controller::MyPage
