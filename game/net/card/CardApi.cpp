/*
 * Sends the requests that change a player's cards and brings the local tables in line with the
 * answers. Where an answer changes data, a handler stores its rows first, then deletes the cards
 * that are used up, and runs the caller's callback last, so that the callback reads current
 * tables. LimitBreak and Merge share such a handler through AfterConsuming; like Evolution and
 * CustomParameter, they store through StoreGrowth. The Pre methods and ExistsPossibleExchangeCard
 * pass the callback on as it is and touch no table here.
 */
#include "game/net/card/CardApi.h"

#include "game/data/deck/DeckDataRecord.h"
#include "game/model/card/CardDataModel.h"
#include "game/net/coin/CoinApi.h"

namespace Varek::Net::Http::Card {

// A card that has grown changes the totals of its decks. Where such an answer has items, it has all of them.
template <class Answer>
static void StoreGrowth(const Answer& answer) {
  using namespace Data::Deck;
  // The deck tables are named beside user and items because a grown card may stand in several
  // decks, whose totals then change with it.
  StoreAnswer(answer,
              tablesOf<UserDataRecord, ItemDataRecord, DeckDataRecord, DeckDetailDataRecord, SupportJobDataRecord>);
  // Comes after the store, when the new user and item rows are in place.
  CoinApi::ShowCrystalAndGold();
}

// Builds the handler for growth that uses up other cards. The callback is copied into it, since
// the caller's reference may be gone when the answer comes. A refusal skips the storing and
// deleting but still reaches the callback, which has to look at the answer's success.
template <class Answer>
static auto AfterConsuming(const AnswerCallback<Answer>& callback) {
  return [callback](const Answer& answer) {
    if (answer.success) {
      StoreGrowth(answer);
      // The ids are those the server names, not those that were asked for: when card 10 grows by
      // cards 21 and 22, the answer lists 21 and 22, and 10 stays. Deleting after the store means
      // that a material is gone even if the answer held a row for it.
      CardDataModelRepository::DeleteCardDataRecordByCardDataIds(answer.materialCardDataIdList);
    }
    if (callback) callback(answer);
  };
}

ApiCall<CardProtectRes, CardProtectReq> CardApi::ProtectCard(int cardDataId, bool isProtect,
                                                             const AnswerCallback<CardProtectRes>& callback,
                                                             const ApiErrors& onError) {
  // The call object is made on the spot from the URL. The request takes the flag before the id,
  // the reverse of the parameters.
  return StoringCall<CardProtectRes, CardProtectReq>{CardProtectUrl}({isProtect, cardDataId}, callback, onError);
}

ApiCall<UpdateCardStoryStepRes, UpdateCardStoryStepReq> CardApi::UpdateCardStoryStep(
    int cardDataId, int step, const AnswerCallback<UpdateCardStoryStepRes>& callback, const ApiErrors& onError) {
  // Both fields are plain numbers, so swapping them would still compile; the card comes first.
  return StoringCall<UpdateCardStoryStepRes, UpdateCardStoryStepReq>{UpdateCardStoryStepUrl}({cardDataId, step},
                                                                                             callback, onError);
}

ApiCall<CardSellRes, CardSellReq> CardApi::CardSell(const std::vector<int>& cardDataIds,
                                                    const AnswerCallback<CardSellRes>& callback,
                                                    const ApiErrors& onError) {
  const auto follow = [callback](const CardSellRes& answer) {
    // An empty list means that nothing was sold, so user and items are left alone too. Otherwise
    // just the cards in the answer's list are deleted, which need not be all that were requested.
    if (!answer.sellCardDataIdList.empty()) {
      StoreAnswer(answer, tablesOf<UserDataRecord, ItemDataRecord>);
      CardDataModelRepository::DeleteCardDataRecordByCardDataIds(answer.sellCardDataIdList);
    }
    if (callback) callback(answer);
  };
  return AppMsgPackDataApi::Post<CardSellRes>(CardSellUrl, CardSellReq{cardDataIds}, follow, onError);
}

ApiCall<CardPreEvolutionRes, CardPreEvolutionReq> CardApi::PreEvolution(
    int cardDataId, const AnswerCallback<CardPreEvolutionRes>& callback, const ApiErrors& onError) {
  // No handler of its own: the answer is for the caller to read, and the card stays as it is in
  // the tables.
  return AppMsgPackDataApi::Post<CardPreEvolutionRes>(CardPreEvolutionUrl, CardPreEvolutionReq{cardDataId}, callback,
                                                      onError);
}

ApiCall<CardEvolutionRes, CardEvolutionReq> CardApi::Evolution(int cardDataId,
                                                               const AnswerCallback<CardEvolutionRes>& callback,
                                                               const ApiErrors& onError) {
  const auto follow = [=](const CardEvolutionRes& answer) {
    if (answer.success) {
      StoreGrowth(answer);
      // An evolved card may come back under a new id. When card 10 returns as card 25, the row of
      // 10 is deleted; when it returns as 10, the row just stored has to stay. Without a card in
      // the answer, nothing is deleted.
      if (answer.cardData && answer.cardData->cardDataId != cardDataId)
        CardDataModelRepository::DeleteCardDataRecordByCardDataIds({cardDataId});
    }
    if (callback) callback(answer);
  };
  return AppMsgPackDataApi::Post<CardEvolutionRes>(CardEvolutionUrl, CardEvolutionReq{cardDataId}, follow, onError);
}

ApiCall<CardPreLimitBreakRes, CardPreLimitBreakReq> CardApi::PreLimitBreak(
    int cardDataId, const std::vector<int>& materialDataIds, const std::vector<MaterialData>& materialItemMstIdList,
    const AnswerCallback<CardPreLimitBreakRes>& callback, const ApiErrors& onError) {
  // The request has the items before the material cards, while the parameters have the cards
  // first.
  return AppMsgPackDataApi::Post<CardPreLimitBreakRes>(
      CardPreLimitBreakUrl, CardPreLimitBreakReq{cardDataId, materialItemMstIdList, materialDataIds}, callback,
      onError);
}

ApiCall<CardLimitBreakRes, CardLimitBreakReq> CardApi::LimitBreak(
    int cardDataId, const std::vector<int>& materialDataIds, const std::vector<MaterialData>& materialItemMstIdList,
    const AnswerCallback<CardLimitBreakRes>& callback, const ApiErrors& onError) {
  return AppMsgPackDataApi::Post<CardLimitBreakRes>(
      CardLimitBreakUrl, CardLimitBreakReq{cardDataId, materialItemMstIdList, materialDataIds},
      AfterConsuming<CardLimitBreakRes>(callback), onError);
}

ApiCall<ParameterCustomizeRes, ParameterCustomizeReq> CardApi::CustomParameter(
    const ParameterCustomizeReq& req, const AnswerCallback<ParameterCustomizeRes>& callback, const ApiErrors& onError) {
  const auto follow = [callback](const ParameterCustomizeRes& answer) {
    // Goes through StoreGrowth as changed parameters count in the deck totals too. No card is used
    // up, so none is deleted.
    StoreGrowth(answer);
    if (callback) callback(answer);
  };
  return AppMsgPackDataApi::Post<ParameterCustomizeRes>(CustomParameterUrl, req, follow, onError);
}

ApiCall<GetCustomSkillListRes, GetCustomSkillListReq> CardApi::GetCustomSkillList(
    int baseCardDataId, const AnswerCallback<GetCustomSkillListRes>& callback, const ApiErrors& onError) {
  const auto follow = [callback](const GetCustomSkillListRes& answer) {
    // Clears the stored SkillListRecord rows as soon as an answer is there. This handler stores
    // none of the new ones; the callback gets them with the answer.
    Rdb::Instance().DeleteAll(RecordTypeOf<SkillListRecord>());
    if (callback) callback(answer);
  };
  return AppMsgPackDataApi::Post<GetCustomSkillListRes>(GetCustomSkillListUrl, GetCustomSkillListReq{baseCardDataId},
                                                        follow, onError);
}

ApiCall<CustomSkillRes, CustomSkillReq> CardApi::CustomSkill(int baseCardDataId, int useKeepItemNum,
                                                             const std::vector<int>& keepSkillIdList,
                                                             const AnswerCallback<CustomSkillRes>& callback,
                                                             const ApiErrors& onError) {
  const auto follow = [callback](const CustomSkillRes& answer) {
    // Only the answer's user data is handed to the store, though cards and items are among the
    // tables named. That is why both have to be fetched again.
    StoreAnswer(answer.userData, tablesOf<CardDataRecord, UserDataRecord, ItemDataRecord>);
    CoinApi::ShowCrystalAndGold();
    // Captures by copy, the answer included: it is a reference that ends with this handler, while
    // the balance arrives later.
    const auto tell = [=] {
      if (callback) callback(answer);
    };
    // The same function serves success and failure, so the callback runs after the balance request
    // either way and a failed balance doesn't hide that the skill was changed.
    CoinApi::GetCoinFromGameLib(tell, tell);
  };
  return AppMsgPackDataApi::Post<CustomSkillRes>(
      CustomSkillUrl, CustomSkillReq{baseCardDataId, useKeepItemNum, keepSkillIdList}, follow, onError);
}

ApiCall<ExistsPossibleExchangeCardRes, ExistsPossibleExchangeCardReq> CardApi::ExistsPossibleExchangeCard(
    const std::vector<int>& cardDataIdList, const AnswerCallback<ExistsPossibleExchangeCardRes>& callback,
    const ApiErrors& onError) {
  // A mere question about the cards, so nothing is stored or deleted.
  return AppMsgPackDataApi::Post<ExistsPossibleExchangeCardRes>(
      ExistsPossibleExchangeCardUrl, ExistsPossibleExchangeCardReq{cardDataIdList}, callback, onError);
}

ApiCall<ExchangeCardRes, ExchangeCardReq> CardApi::ExchangeCard(const std::vector<int>& cardDataIdList,
                                                                const AnswerCallback<ExchangeCardRes>& callback,
                                                                const ApiErrors& onError) {
  const auto follow = [callback](const ExchangeCardRes& answer) {
    // Deletes what the answer names as exchanged. Nothing else of the answer is stored by this
    // handler, so whatever the player receives has to be read from the answer or fetched.
    CardDataModelRepository::DeleteCardDataRecordByCardDataIds(answer.exchangeCardDataIdList);
    if (callback) callback(answer);
  };
  return AppMsgPackDataApi::Post<ExchangeCardRes>(ExchangeCardUrl, ExchangeCardReq{cardDataIdList}, follow, onError);
}

ApiCall<CardPreMergeRes, CardPreMergeReq> CardMergeApi::PreMerge(int baseCardDataId,
                                                                 const std::vector<int>& materialDataIds,
                                                                 const std::vector<MaterialData>& materialItemMstIdList,
                                                                 const AnswerCallback<CardPreMergeRes>& callback,
                                                                 const ApiErrors& onError) {
  // The base card goes last in the request, although it is the first parameter; the limit break
  // requests have it first.
  return AppMsgPackDataApi::Post<CardPreMergeRes>(
      CardPreMergeUrl, CardPreMergeReq{materialDataIds, materialItemMstIdList, baseCardDataId}, callback, onError);
}

ApiCall<CardMergeRes, CardMergeReq> CardMergeApi::Merge(int baseCardDataId, const std::vector<int>& materialDataIds,
                                                        const std::vector<MaterialData>& materialItemMstIdList,
                                                        const AnswerCallback<CardMergeRes>& callback,
                                                        const ApiErrors& onError) {
  // The materials are deleted and the grown base card's decks updated by the shared handler,
  // before the callback runs.
  return AppMsgPackDataApi::Post<CardMergeRes>(CardMergeUrl,
                                               CardMergeReq{materialDataIds, materialItemMstIdList, baseCardDataId},
                                               AfterConsuming<CardMergeRes>(callback), onError);
}

}  // namespace Varek::Net::Http::Card
