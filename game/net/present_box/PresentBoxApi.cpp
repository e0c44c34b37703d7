#include "game/net/present_box/PresentBoxApi.h"

#include "game/data/battle_character_multiple/BattleCharacterMultipleDataRecord.h"
#include "game/data/character/CharacterDataRecord.h"
#include "game/data/collection/CollectionDataRecord.h"
#include "game/data/deck/DeckDataRecord.h"
#include "game/data/item/ItemDataRecord.h"
#include "game/data/storage/CardStorageDataRecord.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/common/StoringCall.h"
#include "game/util/Awaited.h"

namespace Varek::Net::Http::PresentBox {

RoutineOf<std::optional<ReceivePresentRes>> PresentBoxApi::ReceivePresent(bool sendCardStorageFlag,
                                                                          std::vector<int> presentDataId,
                                                                          ApiErrors onError) {
  static constexpr StoringCall<ReceivePresentRes, ReceivePresentReq> gain{
      GainPresentUrl,
      tablesOf<Data::Item::ItemDataRecord, Data::Card::CardDataRecord, Data::Storage::CardStorageDataRecord,
               Data::Character::CharacterDataRecord, Data::Collection::CollectionDataRecord,
               Data::BattleCharacterMultiple::BattleCharacterMultipleDataRecord, Data::Deck::DeckDataRecord>};
  const auto answer = co_await gain({sendCardStorageFlag, std::move(presentDataId)}, {}, onError);
  if (!answer) co_return std::nullopt;
  co_await Util::Succeeds(CoinApi::GetCoinFromGameLib);
  co_return *answer;
}

}  // namespace Varek::Net::Http::PresentBox
