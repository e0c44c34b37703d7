/*
 * Fills the library's panels, one for each map group, and plays the opening of a newly released
 * one. The view starts the other panels at once, then scrolls to the released one under an event
 * mask and waits for its animation. Each panel shows its map as open, closed or coming soon, and
 * its button reports the chosen map to the screen. Panels are indexed from 0 and map groups from
 * 1, so most lookups shift by one.
 */
#include "game/view/quest_out_battle/QuestLibraryMenuView.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/motion/Tween.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/quest_out_battle/IQuestOutBattleSoundConfig.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/event_handler/common/IEventMask.h"

namespace Varek::View::QuestOutBattle {
namespace {

// Panels with an index below this are in the top row and need no scrolling.
constexpr int panelsInRow = 2;
// The wait before the scroll, the length of the scroll, and the pause added after a release
// animation.
constexpr float scrollDelay = 0.5f, scrollSeconds = 0.75f, restAfterRelease = 1;

}  // namespace

void QuestLibraryMenuButton::Set(int mapMstId, bool isMapOpen) {
  questMapMstId = mapMstId;
  isOpen = isMapOpen;
  SetInteractable(isOpen);
  // An inactive button gets no delayed trigger, though its state is still stored.
  if (GetObject().IsActive()) StartTask(TriggerLater());
}

Routine QuestLibraryMenuButton::TriggerLater() {
  co_await Seconds(waitTime);
  // isOpen is read after the wait, so if Set is called again meanwhile, the latest state decides.
  GetComponent<Animator>()->SetTrigger(isOpen ? "Opened" : "Close");
}

void QuestLibraryMenuButton::Execute(IQuestSelectMapButtonEventHandller& controller) {
  if (!isOpen) return;
  // The mask goes up before the screen is told, to hold off further input while it reacts. Nothing
  // in this class takes it down again.
  IEventMask::Instance()->Show(MaskType::Scene);
  controller.OnClickSelectMapButton(questMapMstId);
}

Routine QuestLibraryMenuParts::Initialize(Ptr<QuestMapModel> questMapModel, Ptr<QuestMapModel> beforeQuestMapModel) {
  const bool isOpen = questMapModel->questMapDataModel.IsOpen();
  questLibraryMenuButton->Set(questMapModel->varekQuestMapMstModel->questMapMstId, isOpen);
  pressAnimation->SetEnabled(isOpen);
  // The first panel has no map before it, and that counts as an open one.
  co_await SetQuestPercentValueView(*questMapModel,
                                    !beforeQuestMapModel || beforeQuestMapModel->questMapDataModel.IsOpen());
}

// The map is taken by value, so the coroutine's own copy lasts across its waits.
Routine QuestLibraryMenuParts::SetQuestPercentValueView(QuestMapModel map, bool beforeIsOpen) {
  Animator& animator = *questLibraryMenuButtonAnimator;
  const int arc = map.varekQuestMapMstModel.MapGroupNum() - 1;
  ShowThumbnail(arc);
  // A map with a release effect due is shown as opening even if its data does not say open yet.
  if (!map.doReleaseEffect && !map.questMapDataModel.IsOpen()) {
    animator.SetBool("Close", true);
    // If the map before is closed too, the text at index 0 is used, otherwise the arc's own. The
    // entries are functions, hence the call.
    questLibraryMenuButtonOffText->SetText(QuestOutBattleDefine::NotReleasedTextNoList[beforeIsOpen ? arc : 0]());
    co_return;
  }
  questMapNameValue->SetQuestMapNameValueView(map.varekQuestMapMstModel->name);
  animator.SetBool(map.doReleaseEffect ? "NewOpen" : "Opened", true);
  if (!map.doReleaseEffect) co_return;
  SoundManager::Instance()->Play(
      DefaultContainer::Resolve<Config::QuestOutBattle::IQuestOutBattleSoundConfig>()->SeQuestLibraryMenuMapRelease());
  CreateDissolveThumbnail(arc);
  // The animator needs a frame to act on the bool; read at once, the length could belong to the
  // state before. A 2 second state then gives a wait of 3 seconds.
  co_await NextFrame();
  co_await Seconds(animator.CurrentState().length + restAfterRelease);
}

void QuestLibraryMenuParts::ShowThumbnail(int id) {
  // An id outside the list hides every picture.
  for (int i = 0; i < std::ssize(questLibraryImageList); i++) questLibraryImageList[i]->GetObject().SetActive(i == id);
}

// A second picture rises from the panel and burns away, outside of the list's mask.
void QuestLibraryMenuParts::CreateDissolveThumbnail(int id) {
  const auto copy = Instantiate(questLibraryImageList[id], &GetObject());
  SceneObject& object = copy->GetObject();
  // The size is read before the anchors change and written back after, because with stretched
  // anchors it depends on the parent.
  const Vector2 size = object.GetTransform().Size();
  object.GetTransform().SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
  object.GetTransform().SetSize(size);
  object.SetParent(GetComponentInParent<ScrollView>()->GetObject().Parent());
  const auto dissolve = Material::Of("Dissolve");
  dissolve->SetColor("_EdgeColor", {1, 0.8f, 0.4f, 1});
  copy->SetMaterial(dissolve);
  Tween::Scale(copy, 1.15f, stopTime);
  // The burn lasts as long as the scaling, and its end destroys the copy. A longer scaling would
  // outlive its target.
  Tween::Value(0.0f, 1.0f, stopTime, [dissolve](float gone) { dissolve->SetFloat("_Disp", gone); })
      .SetTarget(copy)
      .OnComplete([copy] { copy->GetObject().Destroy(); });
}

// Used for a panel whose map group has no map in the library. It hides the text that a closed map
// would show.
void QuestLibraryMenuParts::InitializeComingSoon() {
  questLibraryMenuButtonAnimator->SetBool("Close", true);
  questLibraryMenuButton->SetComingSoon();
  pressAnimation->SetEnabled(false);
  questLibraryMenuButtonOffText->SetEnabled(false);
  questLibraryComingSoonImage->GetObject().SetActive(true);
}

Routine QuestLibraryMenuView::Initialize(QuestLibraryModel library, QuestMapGroupType doReleaseEffectMapGroupType) {
  const int count = static_cast<int>(grid->questLibraryMenuPartsList.size());
  // Group 3 becomes panel 2, while a value of 0 becomes -1, which matches no panel and so plays no
  // release.
  const int released = static_cast<int>(doReleaseEffectMapGroupType) - 1;
  grid->questLibraryComingSoonObj->GetObject().SetActive(!EndingQuest::IsAvailable());
  // These run side by side without being awaited. The released panel is held back, or its effect
  // would play before the list has scrolled to it.
  for (int index = 0; index < count; index++)
    if (index != released) StartTask(ShowPanel(library, index));
  // This also covers a group that has no panel in the grid.
  if (released < 0 || released >= count) co_return;
  const EventMaskCanvasScope mask(MaskType::Scene, true);  // nobody leaves before it is open: that is seen once
  co_await ScrollToIndex(released);
  co_await ShowPanel(library, released);
}

// The library is taken by value because Initialize can return while panels it started are still
// running, and a reference would then dangle.
Routine QuestLibraryMenuView::ShowPanel(QuestLibraryModel library, int index) {
  const auto panel = grid->questLibraryMenuPartsList[index];
  // Panel 2 takes map group 3 and, as the one before, group 2, which is the index itself.
  if (const auto map = library.GetQuestMapModelByMapGroupNum(index + 1))
    co_await panel->Initialize(map, index > 0 ? library.GetQuestMapModelByMapGroupNum(index) : nullptr);
  else
    panel->InitializeComingSoon();
}

// The panel's row comes to the top, as far as the list reaches.
Routine QuestLibraryMenuView::ScrollToIndex(int index) {
  if (index < panelsInRow) co_return;
  co_await Seconds(scrollDelay);
  const auto heightOf = [this](int panel) {
    return grid->questLibraryMenuPartsList[panel]->GetObject().GetTransform().AnchoredPosition().y;
  };
  // How far the list can move before its end shows; it is negative if the list is shorter than the
  // view, and then nothing moves. With rows at -100 and -700 the wish is 600, but a list of 1000
  // in a view of 600 stops at 400.
  const float range = grid->GetObject().GetTransform().Size().y - GetObject().GetTransform().Size().y;
  co_await Tween::MoveY(grid, std::clamp(heightOf(0) - heightOf(index), 0.0f, std::max(0.0f, range)), scrollSeconds)
      .SetEase(Ease::InOutSine);
}

}  // namespace Varek::View::QuestOutBattle
