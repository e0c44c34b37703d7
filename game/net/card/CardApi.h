/*
 * Declares the calls that fetch, protect, sell, grow, customize and exchange a player's cards.
 * Requests that need only their answer stored are constexpr StoringCall objects, called like
 * functions; the others are functions, because they build a request from their arguments or have
 * follow-up work on the tables. Growth comes in pairs, where the Pre call leaves the tables alone
 * and its partner stores the result and removes what was used up. Callbacks and error handlers may
 * be left out.
 */
#pragma once
#include "game/net/card/CardApiRecords.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Card {

// The local tables follow each answer before the callback runs. A refusal changes none of them, and is for the caller
// to read: a growth says so by its `success`, a sale or an exchange by naming no cards.
struct CardApi {
  // The URLs stand before the call objects because a static member's initializer inside a class
  // can only use members declared above it.
  static constexpr const char* CardDataListUrl = "/api/card_info/get_card_data_by_user_id";
  static constexpr const char* CardSellUrl = "/api/card_info/sell_card";
  static constexpr const char* CardEvolutionUrl = "/api/card_evo/evolution";
  static constexpr const char* CardPreEvolutionUrl = "/api/card_evo/pre_evolution";
  static constexpr const char* CardLimitBreakUrl = "/api/card_limit_break/limit_break";
  static constexpr const char* CardPreLimitBreakUrl = "/api/card_limit_break/pre_limit_break";
  static constexpr const char* CardProtectUrl = "/api/card_info/set_card_protect";
  static constexpr const char* UpdateCardStoryStepUrl = "/api/card_info/update_card_story_step";
  static constexpr const char* GetCustomParameterMaterialListUrl =
      "/api/card_custom/get_custom_parameter_material_list";
  static constexpr const char* CustomParameterUrl = "/api/card_custom/custom_parameter";
  // This path and the next are in camel case, unlike their neighbours. The string is the path of
  // the request, so making the spelling uniform would address a different one.
  static constexpr const char* CustomSkillUrl = "/api/cardCustom/customSkill";
  static constexpr const char* GetCustomSkillListUrl = "/api/cardCustom/getCustomSkillList";
  static constexpr const char* GetCardExchangeTargetListUrl = "/api/card_info/get_card_exchange_target_list";
  static constexpr const char* ExchangeCardUrl = "/api/card_info/exchange_card";
  static constexpr const char* ExistsPossibleExchangeCardUrl = "/api/card_info/exists_possible_exchange_card";

  // Takes a request without fields and names the card table, as the answer is the player's card
  // list.
  static constexpr StoringCall<CardDataListRes, FieldlessReq> GetCardDataList{CardDataListUrl,
                                                                              tablesOf<CardDataRecord>};
  // Without a second argument for tables, unlike the list above.
  static constexpr StoringCall<GetCustomParameterMaterialListRes> GetCustomParameterMaterialList{
      GetCustomParameterMaterialListUrl};
  static constexpr StoringCall<GetCardExchangeTargetListRes> GetCardExchangeTargetList{GetCardExchangeTargetListUrl};

  // Sets the protection or lifts it, depending on the flag. The answer is stored before the
  // callback runs.
  static ApiCall<CardProtectRes, CardProtectReq> ProtectCard(int cardDataId, bool isProtect,
                                                             const AnswerCallback<CardProtectRes>& callback = {},
                                                             const ApiErrors& onError = {});
  // The step is sent as given; no range is checked on this side.
  static ApiCall<UpdateCardStoryStepRes, UpdateCardStoryStepReq> UpdateCardStoryStep(
      int cardDataId, int step, const AnswerCallback<UpdateCardStoryStepRes>& callback = {},
      const ApiErrors& onError = {});
  // Afterwards the user and the items have to be fetched again.
  static ApiCall<CardSellRes, CardSellReq> CardSell(const std::vector<int>& cardDataIds,
                                                    const AnswerCallback<CardSellRes>& callback = {},
                                                    const ApiErrors& onError = {});

  // Changes nothing in the tables, so it can be called again whenever the choice of card changes.
  static ApiCall<CardPreEvolutionRes, CardPreEvolutionReq> PreEvolution(
      int cardDataId, const AnswerCallback<CardPreEvolutionRes>& callback = {}, const ApiErrors& onError = {});
  // The card may have another id afterwards. A caller that goes on working with it should take the
  // id from the answer's card, since the row under the old id is deleted in that case.
  static ApiCall<CardEvolutionRes, CardEvolutionReq> Evolution(int cardDataId,
                                                               const AnswerCallback<CardEvolutionRes>& callback = {},
                                                               const ApiErrors& onError = {});
  // Materials come in two kinds: owned cards by their data ids, and items as MaterialData.
  // LimitBreak takes the same arguments, so what was asked about here can be carried out there
  // unchanged.
  static ApiCall<CardPreLimitBreakRes, CardPreLimitBreakReq> PreLimitBreak(
      int cardDataId, const std::vector<int>& materialDataIds, const std::vector<MaterialData>& materialItemMstIdList,
      const AnswerCallback<CardPreLimitBreakRes>& callback = {}, const ApiErrors& onError = {});
  // On success the material cards are removed from the tables, so ids and models of them that the
  // caller still holds no longer have a row.
  static ApiCall<CardLimitBreakRes, CardLimitBreakReq> LimitBreak(
      int cardDataId, const std::vector<int>& materialDataIds, const std::vector<MaterialData>& materialItemMstIdList,
      const AnswerCallback<CardLimitBreakRes>& callback = {}, const ApiErrors& onError = {});

  // Takes the finished request, unlike the other growth calls, which put theirs together from
  // single arguments.
  static ApiCall<ParameterCustomizeRes, ParameterCustomizeReq> CustomParameter(
      const ParameterCustomizeReq& req, const AnswerCallback<ParameterCustomizeRes>& callback = {},
      const ApiErrors& onError = {});
  // Each answer also clears the stored skill list rows, so a screen must use the list in the
  // answer.
  static ApiCall<GetCustomSkillListRes, GetCustomSkillListReq> GetCustomSkillList(
      int baseCardDataId, const AnswerCallback<GetCustomSkillListRes>& callback = {}, const ApiErrors& onError = {});
  // Afterwards cards and items have to be fetched again. The callback also waits for the balance of crystals.
  static ApiCall<CustomSkillRes, CustomSkillReq> CustomSkill(int baseCardDataId, int useKeepItemNum,
                                                             const std::vector<int>& keepSkillIdList,
                                                             const AnswerCallback<CustomSkillRes>& callback = {},
                                                             const ApiErrors& onError = {});

  // Asks about a whole selection at once and leaves the tables alone, whatever the answer.
  static ApiCall<ExistsPossibleExchangeCardRes, ExistsPossibleExchangeCardReq> ExistsPossibleExchangeCard(
      const std::vector<int>& cardDataIdList, const AnswerCallback<ExistsPossibleExchangeCardRes>& callback = {},
      const ApiErrors& onError = {});
  // The exchanged cards are gone from the tables when the callback runs; which ones they were is
  // in the answer's exchangeCardDataIdList.
  static ApiCall<ExchangeCardRes, ExchangeCardReq> ExchangeCard(const std::vector<int>& cardDataIdList,
                                                                const AnswerCallback<ExchangeCardRes>& callback = {},
                                                                const ApiErrors& onError = {});
};

// The same holds for these two.
struct CardMergeApi {
  static constexpr const char* CardPreMergeUrl = "/api/card_merge/pre_merge";
  static constexpr const char* CardMergeUrl = "/api/card_merge/merge";

  // The base card is the one that grows and is named apart from its materials. Like PreLimitBreak,
  // this leaves the tables alone.
  static ApiCall<CardPreMergeRes, CardPreMergeReq> PreMerge(int baseCardDataId, const std::vector<int>& materialDataIds,
                                                            const std::vector<MaterialData>& materialItemMstIdList,
                                                            const AnswerCallback<CardPreMergeRes>& callback = {},
                                                            const ApiErrors& onError = {});
  // On success the materials' rows are deleted and the base card keeps its id. On a refusal the
  // callback still runs, so it has to check the answer's success before it shows a result.
  static ApiCall<CardMergeRes, CardMergeReq> Merge(int baseCardDataId, const std::vector<int>& materialDataIds,
                                                   const std::vector<MaterialData>& materialItemMstIdList,
                                                   const AnswerCallback<CardMergeRes>& callback = {},
                                                   const ApiErrors& onError = {});
};

}  // namespace Varek::Net::Http::Card

namespace Varek {
using Net::Http::Card::CardApi;
using Net::Http::Card::CardMergeApi;
}  // namespace Varek
