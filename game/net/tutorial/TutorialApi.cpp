/*
 * Runs the tutorial's calls that need more than a URL: asking for or completing a step, and the
 * gacha draws. Hooks tidy the local tables after an answer, so that the caller's callback finds
 * them settled. The repeatable draw returns bare objects, which are first rebuilt into the result
 * of an ordinary draw and then take the same path through AfterDraw.
 */
#include "game/net/tutorial/TutorialApi.h"

#include "engine/core/Random.h"
#include "framework/http/util/ServerTime.h"
#include "game/data/card/CardDataRecord.h"

namespace Varek::Net::Http::Tutorial {

using namespace Gacha;

namespace {

// Lifts the characters out of a draw, so that StoreAnswer sees this list alone and not the rest of
// the result.
struct ReleasedCharacters {
  std::vector<CharacterDataRecord> characterDataList;
  RECORD(ReleasedCharacters, characterDataList)
};

// Drops the player's row only when the server names step 100 as the next; after any other step the
// row stays.
void AfterStep(const GetNextTutorialMstIdRes& answer) {
  if (answer.nextTutorialMstId == static_cast<int>(TutorialApi::TutorialMst::Finish))
    Rdb::Instance().DeleteAll<UserDataRecord>();
}

// Three objects give a repeatCount of 3 and three log entries. An object with characterMstId 0
// releases nobody and so is not marked as new.
TutorialGachaExecRes AsDraw(const std::vector<QuarnDrawnResultObjectInfo>& objects, bool isReroll) {
  constexpr int tutorialGacha = 3, stepAfterDraw = 3, firstLine = 6, rerollLine = 9;
  GachaExecRes draw{.gachaMstId = tutorialGacha, .drawTotalCount = 1, .repeatCount = static_cast<int>(objects.size())};
  // The bounds passed are 6 and 9 for a first draw, 6 and 10 for a repeated one.
  draw.multiGachaAnimationParam.serifType = Random::Range(firstLine, isReroll ? rerollLine + 1 : rerollLine);
  for (const auto& object : objects)
    draw.gachaDetailLog.push_back({.objectId = object.objectId,
                                   .objectRarity = object.rarity,
                                   .medalNum = object.medalNum,
                                   .createdTime = ServerTime::Now(),
                                   .releaseCharacterMstId = object.characterMstId,
                                   .isNewCharacter = object.characterMstId > 0});
  return {std::move(draw), stepAfterDraw};
}

}  // namespace

ApiCall<GetNextTutorialMstIdRes, Korvo::BriscEmptyReq> TutorialApi::GetNextTutorialMstId(
    const AnswerCallback<GetNextTutorialMstIdRes>& callback, const ApiErrors& onError) {
  // Shares its URL with the overload below; sending no step is what makes this a question.
  return StoringCall<GetNextTutorialMstIdRes>{GetNextTutorialMstIdUrl, user}(callback, onError);
}

ApiCall<GetNextTutorialMstIdRes, GetNextTutorialMstIdReq> TutorialApi::GetNextTutorialMstId(
    int currentTutorialMstId, const AnswerCallback<GetNextTutorialMstIdRes>& callback, const ApiErrors& onError) {
  // A PlainCall with a hook, since the player's row should go at the last step only and not after
  // each one.
  constexpr PlainCall<GetNextTutorialMstIdRes, GetNextTutorialMstIdReq> complete{GetNextTutorialMstIdUrl, AfterStep};
  return complete({currentTutorialMstId}, callback, onError);
}

// Clears the four gacha tables without reading the answer, which reaches the caller through the
// callback alone.
void TutorialApi::AfterGachaTop(const GetTutorialGachaTopRes&) {
  for (const auto* table :
       tablesOf<GachaGroupDataRecord, GachaSeriesDataRecord, GachaDataRecord, GachaPickupDataRecord>)
    Rdb::Instance().DeleteAll(*table);
}

void TutorialApi::AfterDraw(const TutorialGachaExecRes& answer) {
  StoreAnswer(ReleasedCharacters{answer.gachaExecRes.characterDataList}, tablesOf<Data::Card::CardDataRecord>);
}

ApiCall<QuarnTutorialGachaDrawnResultRes, Korvo::BriscEmptyReq> TutorialApi::QuarnTutorialGachaDrawnResult(
    std::function<void(const TutorialGachaExecRes&)> callback, const ApiErrors& onError) {
  const auto present = [callback = std::move(callback)](const QuarnTutorialGachaDrawnResultRes& answer) {
    // Takes the old flag and sets it in one go: the first answer yields false, the next true. This
    // happens when an answer arrives, so merely sending a request doesn't count as a draw.
    const TutorialGachaExecRes draw = AsDraw(answer.result, std::exchange(isReroll, true));
    // AsDraw fills no characterDataList, so this adds no characters; it is here for the card
    // table.
    AfterDraw(draw);
    if (callback) callback(draw);
  };
  return PlainCall<QuarnTutorialGachaDrawnResultRes>{QuarnTutorialGachaDrawnResultUrl}(present, onError);
}

}  // namespace Varek::Net::Http::Tutorial
