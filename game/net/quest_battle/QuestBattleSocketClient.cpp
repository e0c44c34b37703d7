#include "game/net/quest_battle/QuestBattleSocketClient.h"

#include <algorithm>

#include "framework/reflector/ReflectorConnector.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/net/quest_battle/QuestBattleSocketNames.h"

namespace Varek::Net::Socket::QuestBattle {
namespace {

using namespace Common::BattleRelay;

Ptr<QuestBattleSocketClient>& Registered() {
  static auto& instance = *new Ptr<QuestBattleSocketClient>;
  return instance;
}

// Each record follows the first entry that has its key.
template <class Record, class Entry>
void Update(const std::vector<Ptr<Record>>& records, int Record::* key, const std::vector<Entry>& entries,
            int Entry::* entryKey) {
  for (const auto& record : records)
    if (const auto entry = std::ranges::find(entries, *record.*key, entryKey); entry != entries.end())
      record->LoadSituation(*entry);
}

void UpdateSituation(const QuestBattleSituationHistoryInfluenceData& situation) {
  auto& store = QuestBattleDataManager::Instance();
  store.questHistoryId = situation.questHistoryId;
  if (situation.questData) store.QuestBattle->LoadSituation(*situation.questData);
  if (situation.general) store.QuestBattleGeneral->LoadSituation(*situation.general);
  Update(store.QuestBattleGuildMember, &QuestBattleMemberRecord::userId, situation.member,
         &QuestBattleSituationGuildMemberData::userId);
  Update(store.QuestBattleGuild, &QuestBattleGuildRecord::guildDataId, situation.guild,
         &QuestBattleSituationGuildData::guildDataId);
  Update(store.QuestBattleArt, &QuestBattleArtRecord::guildDataId, situation.art,
         &QuestBattleSituationArtData::guildDataId);
}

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
  if (Instance()) return client;
  Registered() = client;
  client->Connection = ReflectorConnector::Instance().GetConnection(nameSpace);
  if (client->Connection)
    for (const auto& [name, handler] : client->Handlers()) client->Connection->Attach(name, handler);
  return client;
}

Ptr<QuestBattleSocketClient> QuestBattleSocketClient::Instance() {
  return Registered() && Registered()->Connection ? Registered() : nullptr;
}

std::vector<std::pair<std::string, ReflectorConnection::Handler>> QuestBattleSocketClient::Handlers() {
  using enum QuestBattleSocketServerResponse;
  using Client = QuestBattleSocketClient;
  return {{ToServerResponse(QuestSystemScheduleInfo), {this, &Client::OnQuestSystemScheduleInfo}},
          {ToServerResponse(QuestUserAct), {this, &Client::OnQuestUserAct}},
          {ToServerResponse(QuestUserRetire), {this, &Client::OnQuestUserRetire}},
          {ToServerResponse(QuestContinue), {this, &Client::OnQuestQuestContinue}}};
}

// A connection that is reconnecting just now is closed as well: it would come back with nobody to hear it.
void QuestBattleSocketClient::Close() {
  if (const auto connection = std::exchange(Connection, nullptr)) {
    for (const auto& [name, handler] : Handlers()) connection->Detach(name, handler);
    connection->Close();
  }
  ReflectorConnector::Instance().Close();
  isStopDisconnectCor = true;
}

void QuestBattleSocketClient::OnQuestSystemScheduleInfo(const Text& response) {
  auto push = ReadPush<QuestBattleSystemScheduleInfoRes>(response);
  if (!push || !push->questSituationHistory) return;
  UpdateSituation(*push->questSituationHistory);
  if (!push->systemAiAct) return;
  UpdateModeChangeMember(push->systemAiAct->modeChangeMember);
  if (!push->lethalArtHistory) return;
  UpdateModeChangeMember(push->lethalArtHistory->modeChangeMember);
  if (!push->artHistory) push->artHistory.emplace();
  OnSystemScheduleInfo(*push);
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
