/*
 * Turns the relay's quest battle events into changes of QuestBattleDataManager and calls of the
 * client's listeners. Create registers one client at a time, and Instance finds it only while it
 * has a connection. Schedule and action events change the store before the listeners run, so
 * listeners can read the new state there; retire and continue events leave the store alone. A
 * schedule event that is behind the store is dropped whole.
 */
#include "game/net/quest_battle/QuestBattleSocketClient.h"

#include <algorithm>

#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/net/quest_battle/QuestBattleSocketNames.h"

namespace Varek::Net::Socket::QuestBattle {
namespace {

using namespace Common::BattleRelay;

// Made on first use and never destroyed, so the pointer stays valid while other static objects are
// torn down at exit. Create assigns through the reference.
Ptr<QuestBattleSocketClient>& Registered() {
  static auto& instance = *new Ptr<QuestBattleSocketClient>;
  return instance;
}

// questData and general may be absent, and their stored parts then stay as they were. Members are
// matched by userId, guilds and arts by guildDataId. IsLate must run before this, because it
// compares the push with the values that are overwritten here.
void UpdateSituation(const QuestBattleSituationHistoryInfluenceData& situation) {
  auto& store = QuestBattleDataManager::Instance();
  store.questHistoryId = situation.questHistoryId;
  if (situation.questData) store.QuestBattle->LoadSituation(*situation.questData);
  if (situation.general) store.QuestBattleGeneral->LoadSituation(*situation.general);
  FollowSituation(store.QuestBattleGuildMember, &QuestBattleMemberRecord::userId, situation.member,
                  &QuestBattleSituationGuildMemberData::userId);
  FollowSituation(store.QuestBattleGuild, &QuestBattleGuildRecord::guildDataId, situation.guild,
                  &QuestBattleSituationGuildData::guildDataId);
  FollowSituation(store.QuestBattleArt, &QuestBattleArtRecord::guildDataId, situation.art,
                  &QuestBattleSituationArtData::guildDataId);
}

// A form whose user is not among the stored members is skipped; no member is added for it.
void UpdateModeChangeMember(const std::vector<QuestBattleModeChangeMemberData>& newForms) {
  const auto& members = QuestBattleDataManager::Instance().QuestBattleGuildMember;
  for (const auto& form : newForms) {
    const auto member = std::ranges::find(members, form.userId, [](const auto& each) { return each->userId; });
    if (member != members.end()) (*member)->LoadModeChangeMember(QuestBattleMemberRecord::Of(form));
  }
}

template <class Push>
void TellOfJson(const std::optional<std::string>& response, const Event<const Push&>& listeners) {
  if (const auto push = ReadJsonPush<Push>(JsonUtility::ResponseToJson(response.value_or("")))) listeners(*push);
}

}  // namespace

Ptr<QuestBattleSocketClient> QuestBattleSocketClient::Create(const std::string& nameSpace) {
  const auto client = MakePtr<QuestBattleSocketClient>();
  // A client returned here is neither registered nor listening. A registered client without a
  // connection does not count as serving, so the new one takes its place.
  if (Instance()) return client;
  Registered() = client;
  client->Listen(nameSpace);
  return client;
}

Ptr<QuestBattleSocketClient> QuestBattleSocketClient::Instance() {
  return Registered() && Registered()->Connection ? Registered() : nullptr;
}

// Each event name is made from its enum member, so a new event needs a member there and an entry
// here.
std::vector<std::pair<std::string, ReflectorConnection::Handler>> QuestBattleSocketClient::Handlers() {
  using enum QuestBattleSocketServerResponse;
  using Client = QuestBattleSocketClient;
  return {{ToServerResponse(QuestSystemScheduleInfo), {this, &Client::OnQuestSystemScheduleInfo}},
          {ToServerResponse(QuestUserAct), {this, &Client::OnQuestUserAct}},
          {ToServerResponse(QuestUserRetire), {this, &Client::OnQuestUserRetire}},
          {ToServerResponse(QuestContinue), {this, &Client::OnQuestQuestContinue}}};
}

void QuestBattleSocketClient::Close() {
  BattleSocketClient::Close();
  isStopDisconnectCor = true;
}

void QuestBattleSocketClient::OnQuestSystemScheduleInfo(const Text& response) {
  auto push = ReadPush<QuestBattleSystemScheduleInfoRes>(response);
  if (!push || !push->questSituationHistory || IsLate(*push->questSituationHistory)) return;
  UpdateSituation(*push->questSituationHistory);
  if (!push->systemAiAct) return;
  UpdateModeChangeMember(push->systemAiAct->modeChangeMember);
  if (!push->lethalArtHistory) return;
  // Applied second, so for a user who is in both lists the form from lethalArtHistory is loaded
  // last.
  UpdateModeChangeMember(push->lethalArtHistory->modeChangeMember);
  // Listeners get an artHistory in any case, a default one if the push had none. This is why push
  // is not const.
  if (!push->artHistory) push->artHistory.emplace();
  OnSystemScheduleInfo(*push);
}

bool QuestBattleSocketClient::IsLate(const QuestBattleSituationHistoryInfluenceData& situation) {
  const auto& store = QuestBattleDataManager::Instance();
  // With the store at wave 3, a push of wave 2 is late whatever its time. A push of wave 3 goes on
  // to the time test below, as does one without questData.
  if (situation.questData && store.QuestBattle &&
      situation.questData->currentWaveNum < store.QuestBattle->currentWaveNum)
    return true;
  return situation.general && IsOvertaken(situation.general->time, store.QuestBattleGeneral.Shared());
}

void QuestBattleSocketClient::OnQuestUserAct(const Text& response) {
  const auto push = ReadPush<QuestBattleUserActRes>(response);
  if (!push) return;
  if (!push->influence.empty()) Log::Debug("Player {} acts", push->influence.front().actionUserId);
  UpdateModeChangeMember(push->modeChangeMember);
  OnUserAct(*push);
}

void QuestBattleSocketClient::OnQuestUserRetire(const Text& response) { TellOfJson(response, OnUserRetire); }
void QuestBattleSocketClient::OnQuestQuestContinue(const Text& response) { TellOfJson(response, OnQuestContinue); }

}  // namespace Varek::Net::Socket::QuestBattle
