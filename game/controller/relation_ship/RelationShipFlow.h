#pragma once
#include <functional>

#include "game/net/relation_ship/RelationShipApi.h"

namespace Varek::Controller::Common {
class BaseController;
}

// How a player follows and blocks others, on every screen: a question, the call from its OK, and what has become of the
// relation. Errors are shown; a server that only says no changes nothing.
//
//   AskAboutRelation(*this, question(), RelationShipApi::SetDeleteRelationVarek, userId,
//                    [this](const auto& answer) { … });
namespace Varek::Controller::RelationShip {

using RelationCall = PlainCall<SetRelationDataVarekRes, Net::Http::RelationShip::RelationShipDataListReq>;
using OnRelation = std::function<void(const SetRelationDataVarekRes& answer)>;

void AskAboutRelation(Common::BaseController& screen, const std::string& question, const RelationCall& call, int userId,
                      OnRelation onChanged);
// Who is followed by the other accepts that by following back.
void AskToFollow(Common::BaseController& screen, bool isFollowedBack, int userId, OnRelation onChanged);
void AskToUnfollow(Common::BaseController& screen, int userId, OnRelation onChanged);

}  // namespace Varek::Controller::RelationShip
