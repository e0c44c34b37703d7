#include "game/net/costume/CostumeApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::Costume;
using Varek::Data::Costume::CostumeDataRecord;

static const Handler costumes(CostumeApi::GetCostumeDataList.url, [](const Korvo::BriscEmptyReq&, Player& player) {
  auto& owned = player.All<CostumeDataRecord>();
  for (auto& costume : owned) costume.userId = player.account.userId;
  return CostumeDataRes{owned};
});

static const Handler setCostume(CostumeApi::SetCostumeData.url, [](const CostumeApi::SetCostumeDataReq& request,
                                                                   Player& player) {
  const auto& owned = player.All<CostumeDataRecord>();
  if (std::ranges::count(owned, request.costumeMstId, &CostumeDataRecord::costumeMstId) == 0)
    return CostumeApi::SetCostumeDataRes{false, "You have no such outfit."};
  UserDataOf(player).currentCostumeMstId = request.costumeMstId;
  return CostumeApi::SetCostumeDataRes{true};
});

}  // namespace Standin
