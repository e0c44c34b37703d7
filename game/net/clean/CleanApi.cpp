/*
 * Runs the cleaning game's calls and keeps the local data in step with their answers. The special
 * points are saved at the end of each wave and handed back by the next start, so a run that broke
 * off can go on with them; ending or retiring sets them to 0. Answers that carry the player
 * replace the stored row.
 */
#include "game/net/clean/CleanApi.h"

#include "common/data/Rdb.h"
#include "game/data/clean/CleanValues.h"
#include "game/data/deck/DeckDataRecord.h"
#include "game/net/common/StoreAnswer.h"

namespace Varek::Net::Http::Clean {

// An answer without the row leaves the old one.
static void ReplacePlayer(const std::optional<UserDataRecord>& user) {
  if (user) StoreAnswer(*user, tablesOf<UserDataRecord>);
}

static void KeepSpecialPoints(int points) { StoredValueBase::SetValue(CleanTempValue{.currentSpecialPoint = points}); }

// The decks have more HP with a new rank.
static void EndRun() {
  // Without this the next start would hand over the points of a finished run.
  KeepSpecialPoints(0);
  Rdb::Instance().DeleteAll<Data::Deck::DeckDataRecord>();
}

void CleanApi::AfterCheck(const CleanCheckRes& answer) { ReplacePlayer(answer.userData); }

// Stores nothing from the answer; it only closes the run.
void CleanApi::AfterEnd(const CleanEndRes&) { EndRun(); }

void CleanApi::AfterRetire(const CleanRetireRes& answer) {
  ReplacePlayer(answer.userData);
  EndRun();
}

ApiCall<CleanStartRes, CleanStartReq> CleanApi::CleanStart(CleaningType cleaningType,
                                                           std::function<void(const CleanStartRes&, int)> callback,
                                                           const ApiErrors& onError) {
  // Read before the request is sent: if the last wave saved 40, the callback gets 40, whatever is
  // stored meanwhile.
  const int points = StoredValueBase::GetValue<CleanTempValue>().currentSpecialPoint;
  const auto store = [=](const CleanStartRes& answer) {
    ReplacePlayer(answer.userData);
    if (callback) callback(answer, points);
  };
  return AppMsgPackDataApi::Post<CleanStartRes>(CleaningStartUrl, CleanStartReq{static_cast<int>(cleaningType)}, store,
                                                onError);
}

ApiCall<CleanEndWaveRes, CleanEndWaveReq> CleanApi::CleanEndWave(const CleanEndWaveReq& request,
                                                                 int currentSpecialPoint,
                                                                 AnswerCallback<CleanEndWaveRes> callback,
                                                                 const ApiErrors& onError) {
  const auto store = [=](const CleanEndWaveRes& answer) {
    // Saved only once the server has answered, so a failed request keeps the earlier points, and
    // before the callback, which can already read the new ones.
    KeepSpecialPoints(currentSpecialPoint);
    callback(answer);
  };
  return AppMsgPackDataApi::Post<CleanEndWaveRes>(CleaningEndWaveUrl, request, store, onError);
}

}  // namespace Varek::Net::Http::Clean
