/*
 * Asks the server whether gvg is open, logging the answer on its way to the caller, and empties
 * the local tables behind the deck list or the deck slots.
 */
#include "game/net/deck/DeckApi.h"

#include "engine/core/Log.h"

namespace Varek::Net::Http::Deck {

ApiCall<GetIsGvgOpenRes> DeckApi::GetIsGvgOpen(std::function<void(const GetIsGvgOpenRes&)> callback,
                                               const ApiErrors& onError) {
  constexpr StoringCall<GetIsGvgOpenRes> call{GetIsGvgOpenUrl};
  const auto note = [callback = std::move(callback)](const GetIsGvgOpenRes& answer) {
    Log::Debug("res.isGvgOpen:{}", answer.isGvgOpen);
    // The callback is empty by default, and calling an empty std::function throws.
    if (callback) callback(answer);
  };
  return call(note, onError);
}

void DeckApi::DeleteRecordsAtGetDeckData() {
  // Walks the same list that GetDeckDataList uses, so a table added there is cleared here too.
  for (const RecordType* table : listTables) Rdb::Instance().DeleteAll(*table);
}

void DeckApi::DeleteRecordsAtGetDeckDetailData() {
  for (const RecordType* table : slotTables) Rdb::Instance().DeleteAll(*table);
}

}  // namespace Varek::Net::Http::Deck
