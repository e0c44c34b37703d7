#pragma once
#include "game/Varek.h"

namespace Varek::EventHandler::Common {

// For screens that read the cloud documents of a battle: which project of the server's list holds them.
struct FirestoreInitialData {
  int firestoreShardId{};
};

}  // namespace Varek::EventHandler::Common
