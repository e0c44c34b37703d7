/*
 * Runs the panel of one quest battle member, including bosses that pass through several modes with
 * one gauge each. Init sets side, mode and full HP, and StatusChange then decides whether new HP
 * moves the gauge, starts the next mode or ends in death. Most results leave as events to the
 * current screen, often when a gauge move or a timer is over. Since modeType picks the gauge and
 * isBossChanging steers the updates, the order in which they are written matters. The hit methods
 * turn the stored influence records into value pop-ups.
 */
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"

#include "common/core/ObjectExtension.h"
#include "engine/core/Time.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/config/battle/BattleConfig.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/quest_battle/QuestBattleEvents.h"
#include "game/manager/quest_battle/ui/QuestBattleAssetManager.h"
#include "game/manager/se/SeManager.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/quest_battle/QuestBattleModel.h"
#include "game/model/quest_battle/QuestEnemyMstModel.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Common {

using namespace Model::QuestBattle;
using Config::Battle::BattleConfig;
using EventHandler::QuestBattle::IQuestBattlePlayEventHandler;
using EventHandler::QuestBattle::IQuestTutorialEventHandler;
using Influence = QuestBattleUserActInfluenceData;
using Influences = QuestCharacterStatusUiView::Influences;
using Members = QuestBattleMemberModelRepository;

namespace {
constexpr float ModeChangeTime = 2.5f, SlowDelay = 1, SlowScale = 0.4f, ValueStep = 0.1f;

// IsLastBlow reads a local right after its call has filled it, so it relies on the call being run
// before Send returns.
template <class F>
void Tell(F&& call) {
  CurrentScreen::Send<IQuestBattlePlayEventHandler>(std::forward<F>(call));
}

// The line is taken by value because the routine can outlive the loop that starts it.
Routine LoadPortrait(QuestBossStoryMstModel line) {
  if (const auto assets = Manager::QuestBattle::QuestBattleAssetManager::Instance())
    co_await assets->LoadBossStorySprite(line);
}

// The portraits are then at hand when the boss talks.
void SetupBossStory() {
  const int wave = QuestBattleModelRepository::FindCurrent().CurrentWaveMstId();
  for (const auto& line : QuestBossStoryMstModelRepository::GetByQuestBossWaveMstId(wave))
    CurrentScreen::Run(LoadPortrait(line));
}

bool IsAllBuffDebuffSkill(const Influences& records) {
  // Sets count kinds, not records: attack raised twice and defence raised once make two. A value
  // of 0 counts for neither side.
  std::set<ActionFlag> raised, lowered;
  for (const Influence& record : records)
    if (BattleConfig::IsActionFlagBuff(record.ActionFlag()) && record.actionValue != 0)
      (record.actionValue > 0 ? raised : lowered).insert(record.ActionFlag());
  return raised.size() == 4 || lowered.size() == 4;
}

// Of the records of one receiver.
Influences RefactorSkill(Influences records) {
  if (!IsAllBuffDebuffSkill(records)) return records;
  const auto isBuff = [](const Influence& record) { return BattleConfig::IsActionFlagBuff(record.ActionFlag()); };
  // There is one to find, since the check above has seen four kinds. The merged record keeps this
  // first one's value and receiver; the other buff records go, even those of 0 or of the opposite
  // sign.
  Influence all = *std::ranges::find_if(records, isBuff);
  all.SetActionFlag(ActionFlag::AllBuff);
  std::erase_if(records, isBuff);
  records.insert(records.begin(), all);
  return records;
}

// In the order in which the keys first appear.
std::vector<Influences> GroupBy(const Influences& records, int Influence::* key) {
  std::vector<Influences> groups;
  for (const Influence& record : records) {
    // A group gets its first record as soon as it is made, so each[0] exists. Keys 5, 8, 5 give
    // one group with both fives and then one with the eight.
    const auto group = std::ranges::find(groups, record.*key, [key](const Influences& each) { return each[0].*key; });
    (group == groups.end() ? groups.emplace_back() : *group).push_back(record);
  }
  return groups;
}

Validness Rate(BattleConfig::CardAttribute attribute, const QuestBattleMemberModel& receiver) {
  // When the receiver's two defences call for it, they decide the rating and the attribute isn't
  // looked at.
  if (BattleConfig::IsExecuteAttackMeansType(receiver->defence, receiver->magicDefence))
    return BattleConfig::CheckAttackMeansType(AttackMeansType::None, receiver->defence, receiver->magicDefence);
  return BattleConfig::CheckAttribute(attribute, static_cast<BattleConfig::CardAttribute>(receiver->attribute));
}
}  // namespace

void QuestCharacterStatusUiView::OnCreate() {
  // The gauge of the first mode lies on top.
  for (const auto& gauge : hpSlider) gauge->GetObject().SetAsFirstSibling();
  // After the gauges, so that it ends up behind them.
  ownHpSliderDummyBack->GetObject().SetAsFirstSibling();
}

void QuestCharacterStatusUiView::Init(int uid, SideType teamCheck, bool useDummyBack, bool shiftHpSlider) {
  userId = uid;
  characterSideType = teamCheck;
  IsOwn = teamCheck == SideType::Lhs;
  const auto member = Members::FindByUserIdAndSide(uid, IsOwn ? SideType::Lhs : SideType::Rhs);
  myMemberRank = member->memberRank;
  nameText->SetText(IsOwn ? WithoutEffect(member->name) : member->name);
  // A player stays in mode 0; InitEnemy puts in the real mode. Either must happen before the gauge
  // is used below.
  modeType = 0;
  if (!IsOwn) InitEnemy(member, useDummyBack, shiftHpSlider);
  targetMarkerList->SetIcon(SpriteSource::Find(targetIcon->at(IsOwn ? 0 : 1)));
  // SetGaugePercent divides by this, so it comes first.
  hpMaxFull = member->maxHp;
  SetGaugePercent(member->hp);
  // Takes the trail along, or the panel would open with one left from the value before.
  if (const auto gauge = Gauge()) gauge->Reset(gauge->Value());
  StatusChange(member, [](Ref<QuestCharacterStatusUiView> panel) {
    Tell([&](auto& screen) { screen.OnQuestCharacterDie(panel); });
  });
  decorationIconImage->Show(member->battleDecorationIcon, nameText);
}

void QuestCharacterStatusUiView::InitEnemy(const QuestBattleMemberModel& member, bool useDummyBack,
                                           bool shiftHpSlider) {
  modeType = member->modeType;
  maxModeChangeNum = member->maxModeChangeNum;
  if (IsBoss) {
    if (useDummyBack) ownHpSliderDummyBack->GetObject().SetActive(true);
    if (shiftHpSlider && hpSlider.size() > 1) {
      // Mode 0 then uses what was the second gauge, and the later ones move down by one as well.
      // One gauge is left at least.
      hpSlider.front()->GetObject().SetActive(false);
      hpSlider.erase(hpSlider.begin());
    }
    SetupBossStory();
  }
  // Just a note in the log: Gauge() gives null for such a mode and its callers cope with that.
  IsInList(modeType, hpSlider.size(), "the mode");
  ShowGauges(modeType, maxModeChangeNum);
  ShowAttribute(member->attribute);
}

Routine QuestCharacterStatusUiView::ReInitWithDelay(float delay) {
  // The lambda captures nothing. Its arguments live in the routine, while captures would be gone
  // with the lambda before the delay is over.
  return [](Ref<QuestCharacterStatusUiView> self, float delay) -> Routine {
    co_await Seconds(delay);
    // Both flags are false because a gauge that the first Init took out of the list is gone
    // already; shifting again would take the next one.
    if (self) self->Init(self->userId, self->characterSideType, false, false);
  }(this, delay);
}

void QuestCharacterStatusUiView::ShowAttribute(int attribute) {
  IsInList(attribute, attributeTypeIcon.size(), "the attribute");
  // A number outside the list matches no icon and so hides them all.
  for (int i = 0; const auto& icon : attributeTypeIcon) icon->GetObject().SetActive(i++ == attribute);
}

Ref<BattleHpGauge> QuestCharacterStatusUiView::Gauge() const {
  return modeType >= 0 && modeType < std::ssize(hpSlider) ? hpSlider[modeType] : nullptr;
}

void QuestCharacterStatusUiView::ShowGauges(int first, int last) {
  // This hides and doesn't show: with first 1, last 2 and four gauges, 0 and 3 go, while 1 and 2
  // stay as they are.
  for (int i = 0; i < std::ssize(hpSlider); i++)
    if (i < first || i > last) hpSlider[i]->GetObject().SetActive(false);
}

int QuestCharacterStatusUiView::GaugePercent() const {
  const auto gauge = Gauge();
  // In HP points, not percent: a fill of 0.25 with 1200 HP is 300. Rounding matters, as 0.7f times
  // 10 is slightly below 7 and would be cut to 6.
  return gauge ? static_cast<int>(std::lround(static_cast<double>(gauge->Value()) * hpMaxFull)) : 0;
}

void QuestCharacterStatusUiView::SetGaugePercent(int hp) {
  if (const auto gauge = Gauge()) gauge->SetValue(hpMaxFull > 0 ? static_cast<float>(hp) / hpMaxFull : 0);
}

Tween QuestCharacterStatusUiView::MoveGauge(int hp, float seconds, float delay) {
  using Self = QuestCharacterStatusUiView;
  // Getter and setter look the gauge up through modeType, so a move that still runs when the mode
  // changes goes on in the new gauge.
  return Tween::Property(this, &Self::GaugePercent, &Self::SetGaugePercent, hp, seconds)
      .SetDelay(delay)
      .SetEase(Ease::Linear);
}

void QuestCharacterStatusUiView::StatusChange(const QuestBattleMemberModel& member, DieCallback dieCallback) {
  if (!member) return;
  // Stored before the branches, because the end of a player's move reads it.
  hpMemory = member->hp;
  hpMaxFull = member->maxHp;
  if (IsOwn) {
    MoveGauge(hpMemory, gaugeChangeTime, gaugeChangeDelayTime).OnComplete([this, dieCallback] {
      // Looks at the HP as it is when the gauge arrives, which a later update may have changed
      // since the move began.
      if (hpMemory < 1) return dieCallback(this);
      Tell([this](auto& screen) { screen.OnQuestCharacterLive(this); });
    });
  } else if (isBossChanging) {
    // During a change the gauge is left alone and just a death in the last mode gets through. The
    // HP is remembered all the same.
    if (hpMemory < 1 && modeType == member->maxModeChangeNum) Die(member, dieCallback);
  } else if (hpMemory > 0 && modeType == member->modeType) {
    MoveGauge(hpMemory, gaugeChangeTime, gaugeChangeDelayTime);
  } else if (modeType < member->maxModeChangeNum) {
    // Reached when HP is used up or the member's mode differs from the panel's while modes remain.
    // With a last mode of 2, 0 HP in mode 0 leads here and 0 HP in mode 2 to Die.
    ChangeMode(member);
  } else {
    Die(member, dieCallback);
  }
  UpdateStateIcon(member);
}

void QuestCharacterStatusUiView::Die(const QuestBattleMemberModel& member, DieCallback dieCallback) {
  // Later updates with 0 HP come here again; the flag keeps the callback from being called twice.
  if (std::exchange(dieCheck, true)) return;
  modeType = member->modeType;
  // The gauge empties first and the death is told afterwards.
  MoveGauge(0, gaugeChangeTime).OnComplete([this, dieCallback] {
    if (IsRaidBossParts) ChangeNameColor(0.5f, 0.5f, 0.5f, 1);
    dieCallback(this);
  });
}

void QuestCharacterStatusUiView::ChangeMode(const QuestBattleMemberModel& member) {
  // Set at once, so that updates arriving in the next 2.5 seconds don't start the change again.
  isBossChanging = true;
  // The next mode is copied now. The panel's modeType stays the old one until the timer ends,
  // which lets the steps below work on the old gauge.
  Invoke("BossModeChangeComplete", ModeChangeTime, [this, nextMode = member->modeType] {
    ChangeModeTypeNumber(nextMode);
    isBossChanging = false;
  });
  if (const auto enemy = QuestEnemyMstModelRepository::GetByQuestEnemyMstId(member->questEnemyMstId);
      enemy->questEnemyMstId != 0) {
    // Written into the member before SetAfterChangeStatus reads them from there. An enemy with id
    // 0 leaves both as they were.
    member->attribute = enemy->attribute;
    member->name = enemy->name;
  }
  SetAfterChangeStatus(member);
  Tell([this](auto& screen) { screen.OnBossChangeOrDieZoomUp(userId, 1, 1.5f); });
  MoveGauge(0, gaugeChangeTime * 0.1f).OnComplete([this] {
    if (const auto gauge = Gauge()) gauge->HideFill();
    howlingAction = true;
    // Counted from the end of the short gauge move, so howling ends a little later than
    // isBossChanging.
    Invoke("NowOnHowling", ModeChangeTime, [this] { howlingAction = false; });
    Tell([this](auto& screen) { screen.OnQuestBossModeChangeEffect(this, modeType, ModeChangeTime); });
  });
}

void QuestCharacterStatusUiView::SetAfterChangeStatus(const QuestBattleMemberModel& member) {
  ShowAttribute(member->attribute);
  nameText->SetText(member->name);
}

void QuestCharacterStatusUiView::ChangeBoss() {
  const auto member = Members::FindByUserIdAndSide(userId, SideType::Rhs);
  hpMaxFull = member->maxHp;
  // Asks for the aura of the mode after the present one, whereas AuraCheck asks for that of the
  // present one.
  Tell([this](auto& screen) { screen.OnQuestBossAuraEffect(this, modeType + 1); });
  ShowGauges(modeType, INT_MAX);
  // Filled up first, so that the move starts from full HP and not from what the gauge showed
  // before.
  SetGaugePercent(hpMaxFull);
  MoveGauge(member->hp, gaugeChangeTime);
}

void QuestCharacterStatusUiView::ChangeModeTypeNumber(int newModeNum) {
  modeType = newModeNum;
  IsInList(modeType, hpSlider.size(), "the mode");
  ShowGauges(modeType, INT_MAX);
}

void QuestCharacterStatusUiView::AuraCheck() {
  if (modeType > 0) Tell([this](auto& screen) { screen.OnQuestBossAuraEffect(this, modeType); });
}

void QuestCharacterStatusUiView::UpdateHpData(const QuestBattleMemberModel& member, DieCallback dieCallback,
                                              QuestType questType) {
  if (!member) return Log::Debug("{}", WithColor("memberModel == null", "cyan"));
  // Either hold is enough to drop the update; it isn't kept for later.
  if (changeStatusWait.IsHeld() || artWait.IsHeld()) return;
  // Must come before StatusChange, which overwrites the HP that this compares with.
  if (IsLastBlow(member, questType)) {
    lastSlowCheck = true;
    Invoke("SlowPlay", SlowDelay, [this] { SlowPlay(); });
  }
  StatusChange(member, std::move(dieCallback));
}

void QuestCharacterStatusUiView::UnlockUpdateHpData(const QuestBattleMemberModel& member, DieCallback dieCallback,
                                                    QuestType questType) {
  // The art hold isn't touched, so the update can still be dropped by it.
  changeStatusWait.Unlock();
  UpdateHpData(member, std::move(dieCallback), questType);
}

bool QuestCharacterStatusUiView::IsLastBlow(const QuestBattleMemberModel& member, QuestType questType) const {
  // The remembered HP has to be above 0 while the new HP isn't, which picks the one update that
  // brings the fall. A boss in the middle of a mode change doesn't count.
  if (IsOwn || !IsBoss || member->hp > 0 || hpMemory < 1 || lastSlowCheck || isBossChanging) return false;
  if (modeType != member->maxModeChangeNum || questType == QuestType::Pelq) return false;
  if (!QuestBattleModelRepository::FindCurrent().IsLastWave()) return false;
  // The screen writes its answer in here. Without an answer it stays 0 and passes as well.
  int aliveEnemyCount = 0;
  Tell([&](auto& screen) { screen.OnLiveEnemyCount(aliveEnemyCount); });
  return aliveEnemyCount <= 1;
}

// The stage lets time run on when its zoom is over.
void QuestCharacterStatusUiView::SlowPlay() {
  Time::SetScale(SlowScale);
  SeManager::QuestBossDieSlow("se_quest");
  Tell([this](auto& screen) { screen.OnBossChangeOrDieZoomUp(userId, 3, 1); });
}

std::vector<int> QuestCharacterStatusUiView::ReceivedUserIdItr() const {
  std::vector<int> userIds;
  for (const Influence& record : influenceData) userIds.push_back(record.receivedUserId);
  return userIds;
}

void QuestCharacterStatusUiView::SpineEventKeyHit() const {
  Influences records = influenceData;
  // Values of one receiver come one after another, in the order of their records.
  std::ranges::stable_sort(records, {}, &Influence::receivedUserId);
  CardMstModel card;  // the same throughout an action
  float delay = 0;
  for (const Influence& record : records) {
    // The card is looked up again just when the id differs from the one at hand.
    if (record.cardMstId > 0 && (!card || card->cardMstId != record.cardMstId))
      card = CardMstModelRepository::GetByCardMstId(record.cardMstId);
    auto validness = Validness::Normal;
    const bool hasAttribute = record.cardMstId > 0 && card && card->attribute > 0;
    // Attributes count when a player's side hits the other guild. Recovery within the own guild
    // and the actions of enemies stay Normal.
    if (hasAttribute && IsOwn && record.actionGuildDataId != record.receivedGuildDataId) {
      const auto receiver = Members::FindByUserIdAndSide(record.receivedUserId, SideType::Rhs);
      if (!receiver) continue;
      validness = Rate(card.Attribute(), receiver);
    }
    const ActionFlag flag = record.ActionFlag();
    if (flag == ActionFlag::Damage || flag == ActionFlag::Recovery || isMyCharacter) {
      Tell([&](auto& screen) {
        screen.OnShowActionValueWithDelay(delay, record.receivedUserId, record.actionValue, flag, validness,
                                          AttackMeansType::None, 1, isMyCharacter, true);
      });
    }
    // A record held back by its flag still takes up its step: damage, buff, damage of another
    // player's character pop up at 0 and 0.2. One skipped for want of a receiver doesn't.
    delay += ValueStep;
  }
}

void QuestCharacterStatusUiView::SpineEventKeyEnemyHit() const {
  const auto& skills = QuestBattleDataManager::Instance().QuestBattleEnemySkill;
  // Skills without an entry in the enemy skill list show nothing. The others pop up together with
  // no delay, buffs included, whoever the player's character is.
  for (const Influence& record : RefactorInfluenceData(influenceData)) {
    if (std::ranges::find(skills, record.skillMstId, &QuestBattleEnemySkillRecord::skillMstId) == skills.end())
      continue;
    Tell([&](auto& screen) {
      screen.OnShowActionValueWithDelay(0, record.receivedUserId, record.actionValue, record.ActionFlag(),
                                        Validness::Normal, AttackMeansType::None, 1, true, false);
    });
  }
}

Influences QuestCharacterStatusUiView::RefactorInfluenceData(const Influences& records) {
  Influences shown;
  // back() below needs at least one group.
  if (records.empty()) return shown;
  // Works on the skill that was the last to make its first appearance: skills 5, 8, 5 leave the
  // records of 8. These are then split by receiver, since a full set of buffs is merged for one
  // receiver at a time.
  for (const Influences& received :
       GroupBy(GroupBy(records, &Influence::skillMstId).back(), &Influence::receivedUserId))
    std::ranges::copy(RefactorSkill(received), std::back_inserter(shown));
  return shown;
}

void QuestCharacterStatusUiView::AiPlayerCheck(bool check) { cpuIconImage->SetActive(check); }

void QuestCharacterStatusUiView::UpdateStateIcon(const QuestBattleMemberModel& member) {
  if (!member) return;
  // Leaves before Show, which would bring the icons of a dead part back.
  if (IsRaidBossParts && member.IsDead()) return AllIconHide();
  stateContainer->Show({member->attackEffectLevel, member->defenceEffectLevel, member->magicAttackEffectLevel,
                        member->magicDefenceEffectLevel});
}

void QuestCharacterStatusUiView::InitTutorial(const std::string& name, int hp, int hpMax, int attribute) {
  nameText->SetText(name);
  ShowGauges(0, 0);
  hpMemory = hp;
  // Needed before the move, which turns HP into a share of this. There is no member behind a
  // tutorial panel, so the values come straight from the caller.
  hpMaxFull = hpMax;
  MoveGauge(hpMemory, gaugeChangeTime, gaugeChangeDelayTime);
  if (!IsOwn) ShowAttribute(attribute);
}

void QuestCharacterStatusUiView::TutorialChangeStatus(int damage) {
  // Damage of 50 on 30 HP leaves 0, not -20.
  hpMemory = std::max(0, hpMemory - damage);
  MoveGauge(hpMemory, gaugeChangeTime, gaugeChangeDelayTime);
  // Told at once, while the gauge is still to move; StatusChange waits for the move.
  if (hpMemory < 1)
    CurrentScreen::Send<IQuestTutorialEventHandler>([this](auto& screen) { screen.OnQuestCharacterDie(this); });
}

}  // namespace Varek::View::Common
