#pragma once
#include "game/net/common/BattleSocketClient.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"

namespace Varek::Net::Socket::GvgBattle {

using namespace Response;

// Hears the pushes of a guild battle, brings the battle's store up to date, and then tells its listeners. A push that
// can't be read changes nothing, and neither does a situation that is older than the last one. Main thread only.
//
// One client serves all battles of the process. Who watches one leaves it closed and feeds it with what was recorded:
//
//   const auto& socket = GvgBattleSocketClient::Instance();
//   socket->OnSystemScheduleInfo.Add({this, &GvgBattleFsmBase::OnSystemScheduleInfo});
//   socket->OnGvgSystemScheduleInfoForReplay(situation);
//   socket->OnUserAct(act);
class GvgBattleSocketClient : public Common::BattleSocketClient {
 public:
  static const Ptr<GvgBattleSocketClient>& Instance();

  Event<const GvgBattleSystemScheduleInfoRes&> OnSystemScheduleInfo;
  Event<const GvgBattleUserActRes&> OnUserAct;  // changes no HP: the next situation does
  Event<const GvgBattleExitRoomMeRes&> OnExitRoom;

  // Does nothing while there is a connection. The relay has to be open. `transitionAction` is never called: IsOpen()
  // tells when to go on.
  void Open(const std::string& nameSpace, const std::function<void()>& transitionAction = {});
  void Close() override;  // does nothing without a connection

  // What the connection calls with the text of each event.
  void OnGvgSystemScheduleInfo(const Text& response);
  void OnGvgUserAct(const Text& response);
  void OnGvgExitRoom(const Text& response);

  void OnGvgSystemScheduleInfoForReplay(const GvgBattleSystemScheduleInfoRes& data);

 private:
  std::vector<std::pair<std::string, ReflectorConnection::Handler>> Handlers() override;
};

}  // namespace Varek::Net::Socket::GvgBattle
