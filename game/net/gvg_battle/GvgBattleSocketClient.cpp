/*
 * Takes the text of a guild battle's pushes, reads it into typed data and raises an event for
 * each. Situations are also written to the data manager's store, and an exit to the member's
 * model, both before the event, so that listeners read the new state. A replay enters one step
 * later, at OnGvgSystemScheduleInfoForReplay, and from there shares the live path.
 */
#include "game/net/gvg_battle/GvgBattleSocketClient.h"

#include "common/data/DeepCopyUtil.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/net/gvg_battle/GvgBattleSocketNames.h"

namespace Varek::Net::Socket::GvgBattle {

using namespace Data::GvgBattle;
using namespace Common::BattleRelay;

namespace {

// Loads into the held records in place, so pointers to them stay good. With 7 and 9 held and 9 and
// 12 in the push, 9 is loaded, 7 keeps its values and 12 is not added.
void UpdateArts(const std::vector<Ptr<GvgBattleArtRecord>>& held, const std::vector<GvgBattleArtRecord>& arts) {
  for (const auto& art : held)
    if (const auto now = std::ranges::find(arts, art->guildDataId, &GvgBattleArtRecord::guildDataId); now != arts.end())
      art->Load(*now);
}

void UpdateSituation(const GvgBattleSituationHistoryInfluenceData& situation) {
  auto& store = GvgBattleDataManager::Instance();
  UpdateArts(store.gvgBattleArt, situation.art);
  // These three are replaced, not loaded in place like the arts: read them from the store again
  // after a situation.
  store.gvgBattleCounterFlag = DeepCopyUtil::Share(situation.counterFlag);
  store.gvgBattleSiege = DeepCopyUtil::Share(situation.siege);
  store.gvgBattleUltimateArt = DeepCopyUtil::Share(situation.ultimateArt);
  // Loaded only if both the push and the store have the part; otherwise the stored one stays as it
  // is.
  if (situation.gvgData && store.gvgBattle) store.gvgBattle->LoadSituation(*situation.gvgData);
  if (situation.general && store.gvgBattleGeneral) store.gvgBattleGeneral->LoadSituation(*situation.general);
  FollowSituation(store.gvgBattleGuildMember, &GvgBattleGuildMemberRecord::userId, situation.member,
                  &GvgBattleSituationGuildMemberData::userId);
  FollowSituation(store.gvgBattleGuild, &GvgBattleGuildRecord::guildDataId, situation.guild,
                  &GvgBattleSituationGuildData::guildDataId);
}

}  // namespace

const Ptr<GvgBattleSocketClient>& GvgBattleSocketClient::Instance() {
  // The pointer is allocated and never deleted, so it can still be used while other statics are
  // destroyed at exit.
  static const auto& instance = *new Ptr<GvgBattleSocketClient>(MakePtr<GvgBattleSocketClient>());
  return instance;
}

void GvgBattleSocketClient::Open(const std::string& nameSpace, const std::function<void()>&) {
  // While connected, even a different nameSpace is ignored.
  if (!Connection) Listen(nameSpace);
}

void GvgBattleSocketClient::Close() {
  if (Connection) BattleSocketClient::Close();
}

std::vector<std::pair<std::string, ReflectorConnection::Handler>> GvgBattleSocketClient::Handlers() {
  using enum GvgBattleSocketServerResponse;
  using Client = GvgBattleSocketClient;
  return {{ToServerResponse(GvgSystemScheduleInfo), {this, &Client::OnGvgSystemScheduleInfo}},
          {ToServerResponse(GvgUserAct), {this, &Client::OnGvgUserAct}},
          {ToServerResponse(GvgExitRoom), {this, &Client::OnGvgExitRoom}}};
}

void GvgBattleSocketClient::OnGvgSystemScheduleInfo(const Text& response) {
  if (const auto push = ReadPush<GvgBattleSystemScheduleInfoRes>(response)) OnGvgSystemScheduleInfoForReplay(*push);
}

void GvgBattleSocketClient::OnGvgSystemScheduleInfoForReplay(const GvgBattleSystemScheduleInfoRes& data) {
  const auto& situation = data.gvgSituationHistory;
  if (!situation) return;
  const auto& battle = GvgBattleDataManager::Instance().gvgBattleGeneral;
  // Tested before anything is written, so an overtaken situation leaves no half update. One
  // without a general part has no time to compare and is applied.
  if (situation->general && IsOvertaken(situation->general->time, battle.Shared())) return;
  UpdateSituation(*situation);
  OnSystemScheduleInfo(data);
}

void GvgBattleSocketClient::OnGvgUserAct(const Text& response) {
  if (const auto push = ReadPush<GvgBattleUserActRes>(response)) OnUserAct(*push);
}

void GvgBattleSocketClient::OnGvgExitRoom(const Text& response) {
  // A missing text is read as an empty one.
  const auto push = ReadJsonPush<GvgBattleExitRoomMeRes>(JsonUtility::ResponseToJson(response.value_or("")));
  if (!push) return;
  const auto member = Model::GvgBattle::GvgBattleGuildMemberModelRepository::FindByUserId(push->userId);
  if (!member) return;
  member.ExitRoom();
  OnExitRoom(*push);
}

}  // namespace Varek::Net::Socket::GvgBattle
