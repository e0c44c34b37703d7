/*
 * Leads through the pages of a battle's result and decides which buttons lead on from it.
 * InitializeView keeps the result that nearly everything else reads, and SetupStatusAndEffect then
 * ties the parts of the first page together by callbacks. Opening that page starts the bar after a
 * second; the bar's callback starts the missions, and theirs starts the drops. With the drops OK
 * appears, and a coroutine begins to wait for the moment when the other buttons may be tapped. The
 * stamp and party pages are opened by separate calls with their own type.
 */
#include "game/view/quest_result/QuestResultView.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/config/ConfigRepository.h"
#include "game/config/LoadedConfig.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/data/mirrow/MirrowConfigValue.h"
#include "game/data/quest_out_battle/QuestStoredValues.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/common/PauseInTaps.h"
#include "game/view/quest_out_battle/stage/StageTitle.h"

namespace Varek::View::QuestResult {

using Card::ShowPart;
using Define = QuestOutBattleDefine;

static constexpr float secondsUntilGauge = 1, skipButtonFadeSeconds = 0.1f, pageFadeSeconds = 0.2f;
// A grey of about 0.78 at half opacity, which the skip button wears until OfferWaysOn tints it
// white.
static constexpr Color inactiveColor{200 / 255.f, 200 / 255.f, 200 / 255.f, 0.5f};

void QuestResultPage::Open() {
  // The page is switched on before the flag is set. KeptAnimator::OnEnable runs flags it already
  // holds to their end, so a flag set earlier would make the page appear without its transition.
  GetObject().SetActive(true);
  motion->SetBool("TransitionIn", true);
}

void QuestResultView::InitializeView(Ptr<QuestResultModel> result, bool isShowMissionPopupButton,
                                     bool showSkipRestartButton, bool enableSkipRestartButton) {
  questResultModel = std::move(result);
  skipRestartButtonEnable = enableSkipRestartButton;
  questResultAvatorView->Initialize();
  questResultAvatorView->SetJob(questResultModel->characterModel, questResultModel->cardModel);
  questResultHeading->SetQuestMapNameValueView(
      QuestOutBattle::StageTitle(questResultModel->StageName(), questResultModel->questAreaMstModel.OrBlank().name));
  // OK stays hidden until the drops are reached, or until the stamp page has had its wait.
  SetOkActive(false);
  ShowNextOrRestartOrMissionButton(isShowMissionPopupButton, showSkipRestartButton);
}

void QuestResultView::SetOkActive(bool isActive) {
  ShowPart(okButton, isActive);
  ShowPart(offButton, !isActive);
}

// Picks the buttons for this result. The mission popup button shuts out the others; otherwise a
// next stage decides between the next and the restart button, and the skip button may stand beside
// either.
void QuestResultView::ShowNextOrRestartOrMissionButton(bool isShowMissionPopupButton, bool showSkipRestartButton) {
  // Whatever is offered cannot be tapped yet. OfferWaysOn makes the buttons interactable later, so
  // a button added here has to be added to its list as well.
  const auto offer = [](Button& button, bool isShown) {
    button.SetInteractable(false);
    button.GetObject().SetActive(isShown);
  };
  if (isShowMissionPopupButton) return offer(*missionPopupButton, true);
  const auto& data = questResultModel->questResultDataModel;
  // Set even when it is 0, so the button does not keep the id of an earlier result.
  nextQuestButton->SetMstId(data.nextStageMstId);
  if (data.nextStageMstId != 0) {
    offer(*nextQuestButton, IsShowAdditionalButton());
  } else {
    offer(*restartButton,
          IsShowAdditionalButton() && !LoadedConfig::IsHideRestartButtonQuestStage(data.questStageMstId));
    // Never where the way on has been: who taps on by rhythm would pay for the same stage again.
    const Vector2 wayOn = nextQuestButton->GetObject().GetTransform().AnchoredPosition();
    // Mirrored on x: with the next button at (120, 40), restart goes to (-120, 40) and the skip
    // button takes (120, 40).
    restartButton->GetObject().GetTransform().SetAnchoredPosition({-wayOn.x, wayOn.y});
    skipRestartButton->GetObject().GetTransform().SetAnchoredPosition(wayOn);
  }
  skipRestartButton->GetComponent<Image>()->SetColor(inactiveColor);
  offer(*skipRestartButton, showSkipRestartButton && !questResultModel->isTutorial);
}

// Whether the player may go straight into another battle.
bool QuestResultView::IsShowAdditionalButton() const {
  const auto& data = questResultModel->questResultDataModel;
  // A raid's boss has to be summoned anew.
  if (questResultModel->gveResultHistoryRecord && !data.hasEventEnded) return false;
  const int stageId = data.questStageMstId, areaId = questResultModel->questStageMstModel->questAreaMstId;
  // These stages send the player to another place after the first clear, so a button into the next
  // battle would compete with that. On later clears they are treated like others.
  const bool leadsElsewhere = LoadedConfig::GetFirstClearTransitionAreaMstId(stageId) > 0 ||
                              LoadedConfig::IsFirstClearTransitionToQuestMap(stageId) ||
                              EndingQuest::IsEndingQuestStage9(stageId);
  if (questResultModel->questOutBattleEffectModel.doStageFirstClear && leadsElsewhere) return false;
  if (StoredValueBase::GetValue<QuestStartTypeConfigValue>().questStartType != QuestStartType::CreateBattle ||
      questResultModel->isTutorial)
    return false;
  const auto& mirrow = ConfigRepository::Get<Data::Mirrow::MirrowConfigValue>();
  // Two areas count as a whole, the third only with its one reward stage.
  const bool isSideStory = areaId == mirrow.oneTimeQuestAreaMstId || areaId == mirrow.loopQuestAreaMstId ||
                           (areaId == mirrow.normalQuestAreaMstId && stageId == mirrow.normalRewardQuestStageMstId);
  // isLockQuest outweighs the rest: a side story or an ended event still gets its button when it
  // is set. Without it, either of the two is enough to refuse.
  return data.isLockQuest || !(isSideStory || data.hasEventEnded);
}

// Works out where the mission list's upper edge lies and stretches the drop list up to it, hiding
// the missions without switching them off.
void QuestResultRewardPage::LeaveOutMissions() {
  const Transform& missions = questResultMissionList->GetObject().GetTransform();
  // Distance from the anchor down to the upper edge, whatever the pivot. With y at -250, a pivot
  // of 0.5 and a height of 300 it is 250 - 150 = 100; with the pivot at the top and y at -100 it
  // is 100 again.
  const float top = -missions.AnchoredPosition().y - (1 - missions.Pivot().y) * missions.Size().y;
  questResultMissionList->GetObject().NeedComponent<CanvasGroup>()->SetAlpha(
      0);  // it still counts the time until the drops
  questResultDropRewardList->GetObject().GetTransform().Stretch(0, 0, top);
}

void QuestResultView::SetupStatusAndEffect() {
  auto& page = *questResultReward001;
  if (questResultModel->missionRewardModelList.empty()) page.LeaveOutMissions();
  // Each callback is the start of the next part. A part that never called back would leave the
  // result without its OK button.
  page.questResultStatus->Initialize(questResultModel, effectQuestResultRankUpEffectView,
                                     {this, &QuestResultView::SetStartOpenQuestResultMissionListAnimation});
  page.questResultMissionList->Initialize(questResultModel, effectQuestResultItemMissionComplete,
                                          {this, &QuestResultView::SetStartOpenDropRewardPartsListAnimation});
  page.questResultDropRewardList->Initialize(*questResultModel);
  page.questResultDropRewardList->SetOpenDropRewardPartsList();
  questResultReward002->questStageRewardParts->Initialize(questResultModel);
  questResultReward003->questUnitUserList->Initialize(*questResultModel);
}

void QuestResultView::ShowResultRewardByQuestResultViewType(QuestResultViewType type,
                                                            const std::vector<CardMstModel>& cards) {
  switch (type) {
    case QuestResultViewType::EnemyReward:
      // Without a first clear the page opens directly. With one, the popup comes first and its
      // closing opens the page. If there is no popup to show, the closing is called by hand, or
      // the page would never open.
      if (!questResultModel->questOutBattleEffectModel.doStageFirstClear) return SetQuestResultView();
      QuestOutBattleEffectModelRepository::DoneStageFirstClearEffect();
      if (!OpenFirstClearPopup(cards)) OnCloseClearBounsEffectView();
      return;
    case QuestResultViewType::RoundReward: return ShowStamps();
    case QuestResultViewType::FriendList:
      ShowPart(questResultReward001, false);
      questResultReward002->FadeOut();
      // The stamp page is switched off only after its fade of 0.2 seconds, while the party page
      // already opens over it.
      timeline->After(pageFadeSeconds, [this] { ShowPart(questResultReward002, false); });
      return questResultReward003->Open();
    case QuestResultViewType::None: break;
  }
}

// False for a reward that has none.
bool QuestResultView::OpenFirstClearPopup(const std::vector<CardMstModel>& cards) {
  using enum ObjectType;
  const auto first = questResultModel->FirstClearRewardModel();
  if (!first) return false;
  const auto& reward = *first->questRewardModel;
  // Returns true so that a case can hand its result straight on: a popup is open, and its closing
  // will carry on.
  const auto showItem = [&](const TextKey& text) {
    effectQuestResultItemClearBouns->Initialize(text(NameWithNumber(reward.Name(), first->num)), reward.Sprite());
    OpenClearBonus(*effectQuestResultItemClearBouns, &Sounds::SeQuestResultMissionComplete);
    return true;
  };
  switch (first->Type()) {
    case Item:
    case RareItem: return showItem(Define::getRewardAsItemText);
    case CurrentCoin:
    case FreeCoin: return showItem(Define::getRewardText);
    case GuildItem: return showItem(Define::getGuildItemText);
    case ObjectType::Card:
    case RareCard: {
      // The card is looked up among the masters the caller has passed. With the default empty list
      // this fails, and the caller goes on without a popup.
      const auto card = std::ranges::find(cards, first->objectId, [](const auto& each) { return each->cardMstId; });
      if (card == cards.end()) return false;
      OpenClearBonus(*effectQuestResultJobClearBouns, &Sounds::SeQuestResultMissionComplete);
      effectQuestResultJobClearBouns->InitializeForCard(Define::getRewardAsCardText(reward.Name()), *card);
      return true;
    }
    case ObjectType::Character:
      OpenClearBonus(*effectQuestResultJobClearBouns, &Sounds::SeQuestResultFirstClear);
      effectQuestResultJobClearBouns->InitializeForCharacter(reward.Name(), first->objectId);
      return true;
    // These types have no popup. They are listed instead of caught by a default, so that a
    // compiler can warn when a new type is added and not handled.
    case ObjectType::Money:
    case CompensationFreeCoin:
    case RewardSet:
    case ObjectType::BattleCharacterMultiple:
    case EquipmentSetFrame:
    case ObjectType::ChatStamp:
    case typeUserTitle:
    case typeGuildTitle:
    case GuildShipPt:
    case GuildShipParts:
    case GuildShipPartsSeries:
    case RoomItem:
    case Pickup:
    case RareRoomItem: break;
  }
  return false;
}

// Opens a popup with the callback that leads on to the reward page. Any popup opened this way
// therefore also plans a start of the bar when it closes.
void QuestResultView::OpenClearBonus(QuestResultEffectView& popup, SoundPlayData (Sounds::*cue)() const) {
  popup.OnSetQuestNewOpenEffect({this, &QuestResultView::OnCloseClearBounsEffectView});
  PlaySound(cue);
}

// For a reward whose name and picture the caller already has. It uses the same popup as the item
// rewards, so the two cannot be shown together.
void QuestResultView::SetOpenClearBounsCoinEffectView(const std::string& name, const SpritePtr& sprite) {
  effectQuestResultItemClearBouns->Initialize(Define::getRewardText(name), sprite);
  OpenClearBonus(*effectQuestResultItemClearBouns, &Sounds::SeQuestResultMissionComplete);
}

// The common way out of a first reward, whether a popup was closed or none was opened. The avatar
// and the page are started before the screen is told.
void QuestResultView::OnCloseClearBounsEffectView() {
  SetQuestResultStartTransitionAnimation();
  SetQuestResultView();
  CurrentScreen::Send<IQuestResultEffectEventHandller>([](auto& screen) { screen.OnCompleteBonusEffect(); });
}

void QuestResultView::SetQuestResultView() {
  questResultReward001->Open();
  // Planned on the timeline, so the second does not run down while the result is switched off.
  timeline->After(secondsUntilGauge, [this] {
    questResultReward001->questResultStatus->SetStartQuestResultStatusExpGaugeNormalBarView();
  });
}

void QuestResultView::SetStartOpenQuestResultMissionListAnimation() {
  questResultReward001->questResultMissionList->SetStartOpenQuestResultMissionListAnimation();
}

// Runs when the mission list is through. OK comes before the drops start to open, so the player
// can leave without waiting for them.
void QuestResultView::SetStartOpenDropRewardPartsListAnimation() {
  SetOkActive(true);
  CurrentScreen::Send<IQuestResultTutorialEventHandller>([](auto& screen) { screen.ExcuteQuestResultTutorial(); });
  KorvoCoroutine::Process(GetObject(), OfferWaysOn());  // also behind a card that is looked at
  questResultReward001->questResultDropRewardList->SetStartOpenDropRewardPartsListAnimation();
}

// They cost AP, and lie where somebody may still tap for a summons or for the guides. Who never pauses still has OK.
Routine QuestResultView::OfferWaysOn() {
  // The order matters: a pause in the taps counts only once no popup is open, since taps on a
  // popup say nothing about the buttons behind it.
  co_await Until([] { return !CurrentScreen::IsOpenPopup(); });
  co_await Common::PauseInTaps();
  // Buttons that are not shown are included; this changes whether they react, not whether they are
  // visible.
  for (Button* button : std::initializer_list<Button*>{nextQuestButton.Get(), restartButton.Get(),
                                                       missionPopupButton.Get(), skipRestartButton.Get()})
    button->SetInteractable(true);
  // The flag decides only about the colour. Without it the skip button stays grey, though it
  // reacts to taps by now.
  if (skipRestartButtonEnable)
    Tween::Tint(skipRestartButton->GetComponent<Image>(), {1, 1, 1, 1}, skipButtonFadeSeconds).SetEase(Ease::Linear);
}

// Swaps the reward page for the stamps. OK is withdrawn for the length of the wait, so that a tap
// meant for the last page does not skip this one.
void QuestResultView::ShowStamps() {
  ShowPart(questResultReward001, false);
  SetOkActive(false);
  questResultReward002->Open();
  timeline->After(WaitSetQuestStageRewardListAnimationTime, [this] {
    SetOkActive(true);
    questResultReward002->questStageRewardParts->Animation();
  });
}

void QuestResultView::UpdateRelationship(const QuestFriendModel& member) {
  questResultReward003->questUnitUserList->UpdateRelationship(member);
}

}  // namespace Varek::View::QuestResult
