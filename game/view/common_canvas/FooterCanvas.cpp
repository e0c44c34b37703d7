/*
 * Lights the footer tab that the open screen belongs to and guards the moves between screens. The
 * scene's name is looked up in lists, one for each tab, and the number of the list found becomes
 * currentTab and the highlight. A tap passes the lock and the check of the current screen before
 * the footer and then the controller hear of it. The order of the lists, the values of
 * FooterButtonType and the order of the button views have to agree, since they are matched by
 * number alone.
 */
#include "game/view/common_canvas/FooterCanvas.h"

#include <span>

#include "engine/core/Time.h"
#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::CommonCanvas {

namespace {

using enum SceneType;

constexpr float fadeDuration = 0.2f;
// In seconds of unscaled time, so slowing or pausing the game's clock doesn't stretch the lock.
constexpr double minimumTimeBetweenTransitions = 0.5;

// clang-format off
constexpr SceneType homeScenes[] = {Mypage, MissionTop};
constexpr SceneType questScenes[] = {
    QuestAreaMenu, QuestEventTop, QuestFriendSelect, QuestMenu, QuestSetUnitInfo, QuestStageMenu, QuestUnitStandBy,
    QuestUnitTop, QuestEventMapScroll, QuestSubjugationScheduleMenu, QuestEventMap2D};
constexpr SceneType deckScenes[] = {
    CardSelection, DeckJobSelection, DeckTop, DeckSetConfirm, DeckDetail, DeckMultiCardSelection,
    MultipleJobSelection, SupportJobSelection, DeckMultiSupportJobSelection};
constexpr SceneType growthScenes[] = {
    CardBaseSelection, CardMaterialSelection, CardMerge, CustomizeMenu, CustomizeCardSelection, CustomizeSkillList,
    SkillCustomize, ParameterCustomize, StorageMenu, StorageStoreCardSelection, StorageRestoreCardSelection,
    StorageSellCardSelection, Evolution, JobSelection, JobMerge, JobLimitBreakSelection, LimitBreak, MergeMenu, Sale,
    CharacterBoard, CharacterSelect, JobAwakenedSelection};
constexpr SceneType gachaScenes[] = {GachaAnimation, RecycleGachaMaterialSelection, LimitBreakGachaMaterialSelection};
constexpr SceneType menuScenes[] = {
    BbsThreadList, BbsNewThread, BbsSearchThread, BbsReplyList, Collection, FriendAdd, FriendList, FriendTop,
    GuildRanking, Help, HelpSub, ItemList, ItemShopTop, ItemShopMain, ItemShopCrystal, ItemShopCrystalHistory,
    MainMenu, MedalTradeMain, MedalTradeTop, Option, PresentBox, PresentHistory, Tips, TransferSetting,
    ItemShopExpand, ChatFixedMessage, MuseumTop, MuseumLibraryMenu, MuseumMainStory, MuseumMovie, MuseumGvgMenu,
    VozOneTimeToken};
// clang-format on
constexpr std::span<const SceneType> scenesOfTabs[] = {homeScenes,   questScenes, deckScenes,
                                                       growthScenes, gachaScenes, menuScenes};

}  // namespace

// DeckTop stands in the third list, so its name gives the type with the value 3. A scene that is
// in no list gives None. If a scene stood in two lists, the first would win.
FooterButtonType FooterCanvas::TabOf(std::string_view sceneName) {
  // Starts at 1 to fit Highlight, which compares the type with the index plus one.
  int tab = 1;
  for (const auto& scenes : scenesOfTabs) {
    for (const SceneType scene : scenes)
      if (NameOf(scene) == sceneName) return static_cast<FooterButtonType>(tab);
    tab++;
  }
  return FooterButtonType::None;
}

void FooterCanvas::OnCreate() {
  BaseCanvas::OnCreate();
  SetChatBadgeActive(false);
  UpdateFooter({});
}

void FooterCanvas::UpdateFooter() { UpdateFooter(CurrentScreen::SceneName()); }

// Also takes away the gacha finger, the gacha badge and the quest bell, so whoever wants them on a
// screen switches them on after this call. The chat badge is left as it is.
void FooterCanvas::UpdateFooter(std::string_view sceneName) {
  SetFooter(TabOf(sceneName));
  ActivateGachaConduction(false);
  ActivateGachaBadgeImage(false);
  DisableFooterQuestBellBadge();
}

// Remembers the tab besides lighting it. Highlight alone changes only the look, which is why
// CancelTransition can go back to currentTab.
void FooterCanvas::SetFooter(FooterButtonType current) {
  currentTab = current;
  Highlight(current);
}

// Sets every button, so the tab lit before goes dark: type 3 lights index 2 and no other. A type
// that matches no index plus one leaves all of them dark.
void FooterCanvas::Highlight(FooterButtonType tab) {
  for (size_t i = 0; i < footerParts->footerButtonViewList.size(); i++)
    footerParts->footerButtonViewList[i]->SetForegroundState(static_cast<size_t>(tab) == i + 1);
}

void FooterCanvas::CancelTransition() {
  Highlight(currentTab);
  EnableFooterAll();
}

// Called at 10.0, it locks until 10.5; another call at 10.3 moves the end to 10.8. Nothing has to
// unlock it, as IsLocked just compares the times.
void FooterCanvas::DisableFooterBetweenTransition() {
  lockedUntil = Time::UnscaledNow() + minimumTimeBetweenTransitions;
}
bool FooterCanvas::IsLocked() const { return Time::UnscaledNow() < lockedUntil; }

void FooterCanvas::ActivateGachaConduction(bool isActive) {
  footerParts->extraMissionNaviPartsGacha->SetEnabled(false);  // this finger follows no mission
  footerParts->extraMissionNaviPartsGacha->ExtraMissionNaviCursor()->SetActive(isActive);
}
void FooterCanvas::ActivateGachaBadgeImage(bool isActive) { footerParts->gachaBadgeImage->SetActive(isActive); }
void FooterCanvas::DisableFooterQuestBellBadge() { footerParts->footerQuestBellImageObject->SetActive(false); }
void FooterCanvas::SetChatBadgeActive(bool isActive) { footerParts->footerChatButton->SetBadge(isActive); }

// The bar lets go of the fingers only when it has faded out, and takes them when it has come back.
void FooterCanvas::Fade(bool isIn) {
  // A fade may still be running when the next one starts. Two at once would both work on the same
  // group, so the old one is ended first.
  fadeAnimationTweener.Kill();
  fadeAnimationTweener = Tween::Fade(group, isIn ? 1 : 0, fadeDuration).OnComplete([this, isIn] {
    group->SetInteractable(isIn);
    group->SetBlocksTouches(isIn);
  });
}

// The tab of the screen that is open already does nothing, nor does any while a move has just begun.
void FooterButtonView::Execute(ITransitionSceneStartEventHandler& controller) {
  const auto footer = FooterCanvas::Instance();
  // Leaving here touches neither the highlight nor the controller, so an ignored tap has nothing
  // to undo.
  if (footer->IsLocked() || CurrentScreen::SceneName() == sceneName.Get()) return;
  footer->ShowDestination(sceneName.Get());
  controller.OnTransitionSceneStart(sceneName);
}

// Chat is no scene to move to, so the tap goes out as a button type and asks neither the lock nor
// the current screen.
void FooterChatButton::Execute(ICommonEventHandler& controller) {
  controller.OnClickFooterButton(FooterButtonType::Chat);
}

}  // namespace Varek::View::CommonCanvas
