/*
 * Asks the player about leaving a battle, stopping the automatic laps, or what to do after
 * falling. The popup for the fallen does most of the work: each frame it checks whether it is
 * still needed, shows the panel that fits the party's state and starts or stops a countdown.
 * Tapped buttons change the question, and the per-frame update leaves a second question standing.
 * The countdown runs on beside it and gives the battle up in the end, unless a revival came first.
 * All ways out set isClosing, which ends both the update and the countdown's effect.
 */
#include "game/view/quest_battle/QuestBattlePopups.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Tween.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/quest_battle/IQuestBattleConfig.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/LocalizedViews.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"
#include "game/model/quest_battle/QuestBattleModel.h"
#include "game/model/user/UserModel.h"
#include "game/view/common/PauseInTaps.h"

namespace Varek::View::QuestBattle {

PREFAB("Popup/QuestBattleUI/RetireOnMenuPopup", QuestBattleRetireOnMenuPopupView);
PREFAB("Popup/QuestBattleUI/QuestBattleConfirmStopAutoLapPopup", QuestBattleConfirmStopAutoLapPopupView);
PREFAB("Popup/QuestBattleUI/RetireOnDeathPopup", QuestBattleRetireOnDeathPopupView);

using Common::IQuestBattleUiEventHandler;
using Members = Model::QuestBattle::QuestBattleMemberModelRepository;

namespace {
constexpr int CountFrom = 10;
constexpr float CountStep = 2, TimeOutDelay = 1, ContinueTime = 10;

int RevivalPrice() {
  return DefaultContainer::Resolve<Config::QuestBattle::IQuestBattleConfig>()->CrystalCountToRecovery();
}

bool IsPartyDown() {
  // Members who have retired count as down, since they can't be waited for. An empty side counts
  // as down as well.
  return std::ranges::all_of(Members::FindBySide(SideType::Lhs),
                             [](const auto& member) { return member.IsDead() || member->isRetire; });
}

// The others may end it while the player is still being asked.
bool IsBattleOver() { return Model::QuestBattle::QuestBattleModelRepository::FindCurrent().IsStageFinished(); }

// The layouts speak of AP, which a raid hasn't cost.
void WriteWhatIsLost(Ref<Text> message) {
  if (!QuestBattleDataManager::Instance().GveUniteEnemy) return;
  const auto words = message->GetObject().NeedComponent<LocalizedText>();
  words->LocalizationKey = 923323;
  words->TextLocalize();
}
}  // namespace

void QuestBattleRetireOnMenuPopupView::OnStart() {
  WriteWhatIsLost(descriptionText);
  retireButton->onClick.Add([this] { CurrentScreen::HidePopup(this); });
}

void QuestBattleRetireOnMenuPopupView::OnUpdate() {
  // Asked each frame, as the battle goes on behind the popup.
  if (IsBattleOver()) CurrentScreen::HidePopup(this);
}

void QuestBattleConfirmStopAutoLapPopupView::OnStart() {
  stopButton->onClick.Add([this] { CurrentScreen::HidePopup(this); });
}

Ref<QuestBattleRetireOnDeathPopupView> QuestBattleRetireOnDeathPopupView::Instance() {
  return SceneObject::FindFirst<QuestBattleRetireOnDeathPopupView>();
}

void QuestBattleRetireOnDeathPopupView::OnStart() {
  using Self = QuestBattleRetireOnDeathPopupView;
  basePopup->leftButton->onClick.Add({this, &Self::SelectRetire});
  basePopup->waitButton->onClick.Add({this, &Self::SelectWait});
  basePopup->rightButton->onClick.Add({this, &Self::SelectRevival});
  deathSingle->leftButton->onClick.Add({this, &Self::SelectRetire});
  deathSingle->rightButton->onClick.Add({this, &Self::SelectWait});
  retireSelected->leftButton->onClick.Add({this, &Self::DeselectToBase});
  retireSelected->rightButton->onClick.Add({this, &Self::Close});
  revivalSelected->leftButton->onClick.Add({this, &Self::DeselectToBase});
  // The timer has no action of its own. CountDown asks whether it is still running, and so holds
  // back the defeat for up to 10 seconds after the tap.
  revivalSelected->rightButton->onClick.Add([this] { Invoke("Continuing", ContinueTime, [] {}); });

  // Kept for CountDown, which recognises a paid revival by a smaller amount.
  crystalsAtStart = UserModel::Coin();
  limitContinueCount = Model::QuestBattle::QuestBattleModelRepository::FindCurrent().ContinueCount();
  CurrentScreen::Send<IQuestBattleUiEventHandler>([this](auto& screen) { screen.OnSendDeathPopupInstance(this); });
  WriteTexts();
  // Called before the first update, so that a single panel is active from the start.
  Ask(Question::None);
}

void QuestBattleRetireOnDeathPopupView::WriteTexts() {
  WriteWhatIsLost(retireSelected->message);
  const std::string stoneName = LocalizationManager::Localize(20975, "魔晶石");
  const int price = RevivalPrice();
  crystalValueText->SetText(ToStringExtand::ToStringWithComma(UserModel::Coin()));
  revivalSelected->message->SetText(Format(
      LocalizationManager::Localize(21051, "{1}<color=#B42F00>{0}</color>個使用して復活します。本当によろしいですか？"),
      price, stoneName));
  // With no continue left both messages drop the remaining count, and the one for a single death
  // says that revival is impossible.
  if (limitContinueCount < 1) {
    basePopup->message->SetText(stoneName + std::to_string(price) + LocalizationManager::Localize(21054));
    deathSingle->message->SetText(LocalizationManager::Localize(21048, "このステージではもう復活することはできません"));
    return;
  }
  const auto restContinue = Format(LocalizationManager::Localize(21052, "（復活回数：残り{0}回）"), limitContinueCount);
  basePopup->message->SetText(
      Format(LocalizationManager::Localize(51087, "魔晶石{0}個使用して全員を復活させます。\nよろしいですか？"), price) +
      restContinue);
  deathSingle->message->SetText(
      LocalizationManager::Localize(21050, "メンバー全滅後にコンティニューが可能となります。\n\n") + restContinue);
}

void QuestBattleRetireOnDeathPopupView::OnUpdate() {
  if (isClosing) return;
  // Comes before the check of the question, so that a revival or the battle's end closes the popup
  // even while a second question is open.
  if (!Members::FindOwn().IsDead() || IsBattleOver()) return Close();
  // Without this the next frame would throw the player back from the second question to the first.
  if (question != Question::None) return;
  const bool isPartyDown = IsPartyDown();
  // Nobody is left to wait for and no revival is left to buy, so there is nothing to ask.
  if (isPartyDown && limitContinueCount < 1) return Close();
  // Repeated each frame, because the party's state and the player's crystals may change while the
  // popup is open.
  Ask(Question::None);
  countText->GetObject().SetActive(isPartyDown);
  // The next fall of the whole party starts a new countdown from the top, not from where this one
  // stopped.
  if (!isPartyDown) return countDown.Stop();  // somebody has joined, and may fall, too
  if (!countDown.IsRunning()) countDown = StartTask(CountDown());
}

void QuestBattleRetireOnDeathPopupView::Ask(Question value) {
  // Exactly one of the four panels is active afterwards: the first question has one for a fallen
  // party and one for a single death, and the other two questions have one each.
  question = value;
  const bool isPartyDown = IsPartyDown();
  basePopup->GetObject().SetActive(question == Question::None && isPartyDown);
  deathSingle->GetObject().SetActive(question == Question::None && !isPartyDown);
  retireSelected->GetObject().SetActive(question == Question::Retire);
  revivalSelected->GetObject().SetActive(question == Question::Revival);
  // Exactly the price is enough. SelectRevival relies on this state when it checks the button
  // again.
  if (isPartyDown) basePopup->rightButton->SetInteractable(UserModel::Coin() >= RevivalPrice());
}

void QuestBattleRetireOnDeathPopupView::SelectWait() {
  // Stops the update and keeps the countdown from giving the battle up. The popup isn't hidden
  // here; the screen is told of the choice.
  isClosing = true;
  CurrentScreen::Send<IQuestBattleUiEventHandler>([](auto& screen) { screen.OnUserDiePopupWaiting(); });
}

void QuestBattleRetireOnDeathPopupView::SelectRevival() {
  if (!basePopup->rightButton->IsInteractable()) return;
  Ask(Question::Revival);
  StartTask(OfferRevival());
}

// This button lies where the first one has just been tapped, and spends the crystals. The countdown goes on.
Routine QuestBattleRetireOnDeathPopupView::OfferRevival() {
  constexpr double longestWait = 3;
  // Off before the wait begins, so that a quick double tap on the first button can't reach this
  // one.
  revivalSelected->rightButton->SetInteractable(false);
  co_await Common::PauseInTaps(longestWait);
  revivalSelected->rightButton->SetInteractable(true);
}

Routine QuestBattleRetireOnDeathPopupView::CountDown() {
  // Ten steps of 2 seconds from 10 to 1 and one second on 0 make 21 seconds in all.
  for (int timeCheck = CountFrom; timeCheck >= 0; timeCheck--) {
    countText->SetText(std::to_string(timeCheck));
    Tween::Punch(countText, {0.2f, 0.2f}, 0.3f, 3);
    co_await Seconds(timeCheck > 0 ? CountStep : TimeOutDelay);
  }
  // A continue that has been asked for gets the time for its answer and for the push that raises the party.
  co_await Until([this] { return !AppMsgPackDataApi::IsBusy() && !IsInvoking("Continuing"); });
  // With 50 crystals at the start and 40 now, the revival has been paid for, and the battle
  // mustn't be given up even if the party isn't up yet.
  const bool isPaid = UserModel::Coin() < crystalsAtStart;
  // Checked again after the wait, in which the player may have chosen, paid or been raised by the
  // others.
  if (isClosing || isPaid || !IsPartyDown()) co_return;
  // Closed before the event is sent, so that no later frame acts on the popup while the screen
  // handles the defeat.
  Close();
  const bool losesQuietly = ContentsBlocker::Instance().IsContentAvailable("SpringCamp");
  CurrentScreen::Send<IQuestBattleUiEventHandler>([=](auto& screen) {
    if (losesQuietly)
      screen.OnClickLose();
    else
      screen.OnClickRetire();
  });
}

void QuestBattleRetireOnDeathPopupView::Close() {
  // Set first, so that updates which still arrive while the popup goes don't ask for its closing
  // again.
  isClosing = true;
  CurrentScreen::HidePopup(this);
}

}  // namespace Varek::View::QuestBattle
