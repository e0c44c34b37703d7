#pragma once
#include "game/data/quest_battle/BattleRecords.h"
#include "game/net/common/BattleSocketClient.h"
#include "game/net/quest_battle/QuestBattlePushes.h"

namespace Varek::Net::Socket::QuestBattle {

using namespace Response;

// Hears the pushes of a quest battle, brings the battle's store up to date, and then tells its listeners. A push that
// can't be read changes nothing. Main thread only.
//
//   ReflectorConnector::Instance().Open(url);
//   const auto socket = QuestBattleSocketClient::Create("/march");
//   socket->OnUserAct.Add({this, &WaveState::ShowAction});
class QuestBattleSocketClient : public Common::BattleSocketClient {
 public:
  // The new client serves until it is closed. It is left without a connection when another one serves, or when the
  // relay has not been opened.
  static Ptr<QuestBattleSocketClient> Create(const std::string& nameSpace);
  // The one that serves, or none.
  static Ptr<QuestBattleSocketClient> Instance();

  bool isQuestForceEnded = false;
  bool isStopDisconnectCor = false;  // it was closed on purpose

  Event<const QuestBattleSystemScheduleInfoRes&> OnSystemScheduleInfo;
  Event<const QuestBattleUserActRes&> OnUserAct;
  Event<const QuestBattleUserRetireRes&> OnUserRetire;
  Event<const QuestBattleQuestContinueRes&> OnQuestContinue;

  void Close() override;

  // What the connection calls with the text of each event.
  void OnQuestSystemScheduleInfo(const Text& response);
  void OnQuestUserAct(const Text& response);
  void OnQuestUserRetire(const Text& response);
  void OnQuestQuestContinue(const Text& response);

 private:
  std::vector<std::pair<std::string, ReflectorConnection::Handler>> Handlers() override;
  // A relay that comes back may bring a situation of the last wave.
  bool IsLate(const QuestBattleSituationHistoryInfluenceData& situation);
};

}  // namespace Varek::Net::Socket::QuestBattle
