#include "game/config/ConfigRepository.h"
#include "game/controller/gvg_battle/GvgBattleFsmBase.h"
#include "game/data/gvg/GvgConfigValue.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/net/gvg_battle/GvgBattleApi.h"

// The player's hand, and members who take another deck or place: a situation marks them, and the next one that is shown
// in the field plays it.
namespace Varek::Controller::GvgBattle {

namespace {

using Data::GvgBattle::DeckCharacterStateRecord;
using Data::GvgBattle::GvgBattleDataManager;
using Data::GvgBattle::StatusType;
using Net::Http::GvgBattleReplay::GvgBattleUserDataHistory;

constexpr float supplyCardButtonSeconds = 3, readingInterval = 5;
constexpr int mostReadings = 4;  // else a card that is there would be missing until all others have been played

// Of a recorded change, or of the member as the battle began.
template <class Source>
DeckCharacterStateRecord StateOf(const Source& source) {
  return {source.userId,      source.characterMstId, source.baseCharacterMstId,
          source.cardMstId,   source.deckId,         source.deckChangeAvailableTime,
          source.attack,      source.magicAttack,    source.defence,
          source.magicDefence};
}

using Histories = std::vector<const GvgBattleUserDataHistory*>;
Histories InOrderOfTime(const std::vector<GvgBattleUserDataHistory>& list, auto fits) {
  Histories chosen;
  for (const auto& history : list)
    if (fits(history)) chosen.push_back(&history);
  std::ranges::stable_sort(chosen, {}, [](const auto* history) { return history->deckChangeUpdated; });
  return chosen;
}

std::vector<Model::GvgBattle::GvgBattleGuildMemberModel> MembersWith(
    bool (Model::GvgBattle::GvgBattleGuildMemberModel::*isChanged)() const) {
  auto members = Members::FindAll();
  std::erase_if(members, [&](const auto& member) { return !(member.*isChanged)(); });
  return members;
}

}  // namespace

// --- The hand

void GvgBattleFsmBase::PlayCardFromHand(int cardDataId) {
  if (const auto card = Cards::FindById(cardDataId)) card.Use();
  if (const auto next = Cards::FindLeastViewSequenceByStatusType(StatusType::SubActive)) next.PullFromDeck();
}

void GvgBattleFsmBase::SendCard(int cardDataId) {
  Controller()->unsentCards.push_back(cardDataId);
  SendSafely([this, cardDataId](auto&) { StartTask(SendFromKnownHand(cardDataId)); });
}

Routine GvgBattleFsmBase::SendFromKnownHand(int cardDataId) {
  const auto screen = Controller();
  while (screen->handReading.IsRunning()) co_await screen->handReading;  // which a further loss begins anew
  if (std::erase(screen->unsentCards, cardDataId) > 0)
    Send([=](auto& room) {
      room.SkillExecPlayer(cardDataId, screen->ownGuildTargetRank, screen->enemyGuildTargetRank);
    });
}

// The server doesn't know of these yet. What the computer has played meanwhile can't be played again.
void GvgBattleFsmBase::TakeOutUnsentCards() const {
  std::erase_if(Controller()->unsentCards, [](int cardDataId) {
    const auto card = Cards::FindById(cardDataId);
    const bool isInHand = card && card.Status() == StatusType::Active;
    if (isInHand) PlayCardFromHand(cardDataId);
    return !isInHand;
  });
}

// Else the server may not know of the last card yet, and what the computer has played may not be shown yet.
bool GvgBattleFsmBase::IsHandSettled() const {
  return Hud().IsAvableActionCheck() && Controller()->unsentCards.empty();
}

// The answer itself takes them out, or the row on the screen would fill its gap with one of them.
Routine GvgBattleFsmBase::ReadHandAnew() {
  bool isRead = false;
  ApiErrors onError = Controller()->ShowErrors();  // once
  for (int reading = 0; !isRead && reading < mostReadings; reading++) {
    if (reading > 0) co_await Seconds(readingInterval);
    if (IsEnding()) co_return;
    isRead = static_cast<bool>(co_await GvgBattleApi::GetCurrentDeckData(
        Guarded(this, [this](const auto&) { TakeOutUnsentCards(); }), std::exchange(onError, {})));
  }
  if (isRead) Hud().DeckRefreshWhenOutdated();
}

// --- What the player asks for

void GvgBattleFsmBase::OnExecuteDeckChange(int deckDataId) {
  const bool isImproved = !ConfigRepository::Get<Data::Gvg::GvgConfigValue>().disableDeckChangeImprovementFunction;
  if (isImproved && Hud().IsSupplyCardButtonActive()) {
    Hud().IsDeckChanging = true;
    Hud().SetSupplyCardButtonActive(false);
    StartTask(SwitchOnSupplyCardButtonWhenDeckChangeFailed());
  }
  SendSafely([deckDataId](auto& room) { room.ChangeDeckPlayer(deckDataId); });
}

Routine GvgBattleFsmBase::SwitchOnSupplyCardButtonWhenDeckChangeFailed() {
  co_await Seconds(supplyCardButtonSeconds);
  if (std::exchange(Hud().IsDeckChanging, false)) Hud().SetSupplyCardButtonActive(true);
}

void GvgBattleFsmBase::OnPartySequenceChange(int userId) {
  SendSafely([userId](auto& room) { room.ChangePartySequence(userId); });
}

// --- Rows

void GvgBattleFsmBase::PartySequenceChange() {
  const auto changed = MembersWith(&GvgBattleGuildMemberModel::IsSequenceChanged);
  if (changed.empty()) return;
  Hud().OnSequenceChangeAct();
  if (Controller()->IsSpectate()) {
    std::vector<int> userIds;
    for (const auto& member : changed) userIds.push_back(member->userId);
    Stage().ShowChangePosCharacterForReplay(Hud().GetScreenDirection(), userIds);
  } else {
    Stage().ShowOwnCharacter();
  }
  const auto arrive = [this](const GvgBattleGuildMemberModel& member) {
    Stage().HideCharacter(Hud().GetScreenDirection());
    StartTask(ChangeOwnTargetAsync(member));
  };
  Stage().OnPlayPositionChange(changed, Guarded(this, arrive));
  // A changed deck reads its hand itself, once its pictures are there.
  const auto own = Members::FindOwn();
  if (!Controller()->IsSpectate() && IsHandSettled() && own && !own.IsAi() && !own.IsDeckChanged())
    GvgBattleApi::GetCurrentDeckData(Guarded(this, [this](const auto&) { Hud().DeckRefreshWhenOutdated(); }),
                                     Controller()->ShowErrors());
  for (const auto& member : changed) member.ResetSequenceChanged();
}

// --- Decks

void GvgBattleFsmBase::DeckChange() {
  if (Controller()->IsReplay()) return DeckChangeForReplay(false);
  if (Controller()->IsRealTimeSpectator()) return DeckChangeForRealTimePlay();
  std::vector<int> changeUserList;
  for (const auto& member : MembersWith(&GvgBattleGuildMemberModel::IsDeckChanged)) {
    changeUserList.push_back(member->userId);
    if (member->userId == Controller()->userModel->userId) StartTask(ReadOwnDeckAnew());
    member.ResetDeckChanged();
  }
  if (changeUserList.empty()) return;
  GvgBattleApi::GetDeckCharacterState(
      changeUserList, Guarded(this, [this](const auto& changed, const auto&) { ShowChangedDecks(changed); }),
      Controller()->ShowErrors());
}

// Without an answer the old cards would be refused, and the new ones had no pictures.
Routine GvgBattleFsmBase::ReadOwnDeckAnew() {
  Hud().IsDeckChanging = false;
  Hud().ArtTabClose();
  Hud().ArtTabLock(false);
  ApiErrors onError = Controller()->ShowErrors();  // once
  for (int reading = 0; !co_await GvgBattleApi::GetCurrentUserData({}, std::exchange(onError, {}));) {
    Hud().ArtTabLock(true);
    if (++reading == mostReadings) co_return;
    co_await Seconds(readingInterval);
    co_await Until([this] { return IsHandSettled() || IsEnding(); });
    if (IsEnding()) co_return;
  }
  StartTask(DeckCardAssetLoad([this] { StartTask(Hud().DeckReloadFromServer(true)); }));
  StartTask(DeckArtAssetLoad([this] { Hud().ArtTabLock(true); }));
}

void GvgBattleFsmBase::ShowChangedDecks(const std::vector<int>& changeUserList) {
  for (const auto& member : Members::FindAll()) {
    const int userId = member->userId, characterMstId = member->characterMstId;
    if (member.IsCharacterOrWeaponChanged()) {
      StartTask(Stage().ChangeCharacter(userId, characterMstId));
      if (userId == Controller()->userModel->userId) {
        Hud().SetBalloonIcon();
        StartTask(Stage().SpRecoveryChangeCharacter(userId, characterMstId));
      }
    } else if (std::ranges::count(changeUserList, userId)) {
      StartTask(Stage().NotChangeCharacterEffectOnly(userId));
    } else {
      continue;
    }
    Hud().ChangeCharacterStatusWeaponIcon(userId, member.BaseCharacterMstId());
  }
}

// --- Decks of a battle that is watched: the recorded changes bring them

void GvgBattleFsmBase::ShowRecordedDeck(const GvgBattleGuildMemberModel& member, const DeckCharacterStateRecord& state,
                                        bool isMiddlePlay) {
  const int userId = member->userId;
  member->LoadCharacterSituation(state);  // first: the stage reads there what the figure holds
  member.ResetDeckChanged();
  if (!isMiddlePlay)
    StartTask(member.IsCharacterOrWeaponChanged() ? Stage().ChangeCharacter(userId, member->characterMstId)
                                                  : Stage().NotChangeCharacterEffectOnly(userId));
  Hud().ChangeCharacterStatusWeaponIcon(userId, member.BaseCharacterMstId());
}

// The latest record of the deck that a member has now; without one it is that of the beginning.
void GvgBattleFsmBase::DeckChangeForReplay(bool isMiddlePlay) {
  const DateTime japanTime = ServerTime::GetConvertTimeToJst(Controller()->nowGvgReplayTime);
  for (const auto& member : MembersWith(&GvgBattleGuildMemberModel::IsDeckChanged)) {
    const int userId = member->userId, deckId = member->deckId;
    const auto histories = InOrderOfTime(*Controller()->userDataHistoryList, [&](const auto& history) {
      return history.userId == userId && history.deckId == deckId && history.deckChangeUpdated <= japanTime;
    });
    if (!histories.empty()) {
      ShowRecordedDeck(member, StateOf(*histories.back()), isMiddlePlay);
      continue;
    }
    for (const auto& record : GvgBattleDataManager::Instance().gvgBattleGuildMemberDefault)
      if (record->userId == userId) ShowRecordedDeck(member, StateOf(*record), isMiddlePlay);
  }
}

// The document of a change may come later than the situation; then the next one tries again.
void GvgBattleFsmBase::DeckChangeForRealTimePlay() {
  for (const auto& member : MembersWith(&GvgBattleGuildMemberModel::IsDeckChanged)) {
    const auto histories = InOrderOfTime(*Controller()->userDataHistoryList, [&](const auto& history) {
      return history.userId == member->userId && history.deckId == member->deckId;
    });
    if (!histories.empty()) ShowRecordedDeck(member, StateOf(*histories.back()), false);
  }
}

// --- Pictures of the hand

Routine GvgBattleFsmBase::DeckCardAssetLoad(Callback<> callback) {
  std::vector<int> cardMstIds;
  for (const auto& card : Cards::FindByAll()) cardMstIds.push_back(card->cardMstId);
  co_await Hud().DeckCardAssetLoad(std::move(cardMstIds));
  if (callback) callback();
}

Routine GvgBattleFsmBase::DeckArtAssetLoad(Callback<> callback) {
  if (Controller()->IsSpectate()) co_return;
  if (co_await GvgBattleApi::GetArtList({}, Controller()->ShowErrors())) {
    std::vector<int> cardMstIds;
    for (const auto& art : Model::GvgBattle::GvgBattleUserArtModelRepository::FindAll())
      cardMstIds.push_back(art->cardMstId);
    co_await Hud().DeckArtAssetLoad(std::move(cardMstIds));
  }
  if (callback) callback();
}

}  // namespace Varek::Controller::GvgBattle
