#pragma once
#include "framework/game_lib/migration/IGameLibMigrationEventHandler.h"
#include "game/config/AppConfig.h"
#include "game/event_handler/transfer/ITransferInputEventHandler.h"

namespace Varek::EventHandler::Transfer {

// The title's side of the popups by which a player brings an account along.
class ITakeOverEventHandler : public Korvo::GameLib::Migration::IGameLibMigrationEventHandler {
 public:
  // The player is asked for consent, and then for an id or a social account.
  virtual void OnSelectTakeOver(bool isById, Config::ServerType server, bool isForAP) = 0;

  Config::ServerType selectServerType = Config::ServerType::UNKNOWN;  // where the account will be played
  Ref<View::Common::PopupView> TransfertResultView;                   // closes once the account is here
};

}  // namespace Varek::EventHandler::Transfer

namespace Varek {
using EventHandler::Transfer::ITakeOverEventHandler;
}  // namespace Varek
