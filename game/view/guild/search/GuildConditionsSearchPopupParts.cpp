/*
 * Turns the conditions of a guild search into button states, and the states back into conditions.
 * Initialize offers the configured choices and marks those it is given; the search button has them
 * read back and passes them to the controller with the pop-up. Four of the rows hold one value
 * each, while ranks can be combined and travel as bits in one number.
 */
#include "game/view/guild/search/GuildConditionsSearchPopupParts.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "game/config/ConfigModels.h"
#include "game/global/language/TextKey.h"
#include "game/model/guild/GuildModel.h"

namespace Varek::View::Guild {

PREFAB("Prefab/Varek/CommonPopup/GuildConditionsSearchPopupParts", GuildConditionsSearchPopupParts);

static constexpr TextKey any{20051}, atOnce{919422}, byApproval{919423};

void GuildConditionsSearchButton::Execute(IGuildSearchEventHandler& controller) {
  const auto popup = GetComponentInParent<GuildConditionsSearchPopupParts>();
  controller.OnClickSearchByConditionsButton(popup->CreateCurrentGuildConditionsSearchDataModel(), popup);
}

void GuildConditionsSearchPopupParts::OnCreate() {
  GuildSearchFilterPopup::OnCreate();
  // In these rows a tap replaces the earlier choice. The lambda copies the row's pointer, as the
  // loop variable is gone by the time of a tap. Ranks are wired separately because a tap there
  // must leave the other ranks as they are.
  for (ChoiceRow* const row :
       {styleTypeButtons.Get(), gvgJoinTypeButtons.Get(), actionTypeButtons.Get(), acceptTypeButtons.Get()})
    row->onTap.Add([row](int value) { row->ShowOnly(value); });
  guildRankButtons->onTap.Add({this, &GuildConditionsSearchPopupParts::OnClickGuildRank});
}

void GuildConditionsSearchPopupParts::ShowStoredConditions() { Initialize(GuildConditionSearchDataRepository::Get()); }

void GuildConditionsSearchPopupParts::Initialize(const GuildConditionsSearchDataModel& conditions) {
  const auto& config = GuildModel::GuildConfigModel();
  timeGrid->Initialize(conditions.gvgTimeType);
  Offer(*styleTypeButtons, config.SubscriptionStyleTypeList(), conditions.styleType);
  Offer(*gvgJoinTypeButtons, config.SubscriptionGvgJoinTypeList(), conditions.gvgJoinType);
  Offer(*actionTypeButtons, config.SubscriptionActionTypeList(), conditions.actionType);
  Offer(*acceptTypeButtons, {any(), atOnce(), byApproval()}, conditions.acceptType);
  SetGuildRankButton(conditions.guildRankType);
}

void GuildConditionsSearchPopupParts::SetGuildRankButton(int guildRankType) {
  auto names = GuildModel::GuildConfigModel().GuildRankList();
  const int count = static_cast<int>(names.size());
  std::ranges::reverse(names);
  // Passes -1, as no single rank is the choice; the stored ranks are switched on one by one below.
  Offer(*guildRankButtons, names, -1);
  std::vector<int> ranks;
  // Values run against the positions, to match the reversed names. With 4 ranks the buttons get 3,
  // 2, 1 and 0, and a fifth button would get -1, which marks it as spare.
  for (size_t i = 0; i < guildRankButtons->buttons.size(); i++) ranks.push_back(count - 1 - static_cast<int>(i));
  guildRankButtons->SetValues(ranks);
  // Needs the values set above, since a button is found by its rank. OnClickGuildRank toggles, so
  // a stored rank ends up on only if its button is off at this point.
  for (const int rank : GuildConditionsSearchDataModel::ConvertBitToList(guildRankType, count)) OnClickGuildRank(rank);
}

void GuildConditionsSearchPopupParts::OnClickGuildRank(int rank) {
  // A rank without a button is passed over.
  if (const auto button = guildRankButtons->ButtonOf(rank)) button->SetOn(!button->IsOn());
}

GuildConditionsSearchDataModel GuildConditionsSearchPopupParts::CreateCurrentGuildConditionsSearchDataModel() const {
  auto ranks = guildRankButtons->Values();
  // Drops spare buttons, whose values are negative, and ranks that are off, so only chosen ranks
  // become bits.
  std::erase_if(ranks, [this](int rank) { return rank < 0 || !guildRankButtons->IsOn(rank); });
  std::vector<std::string> languages;
  for (const int code : GuildLanguageUserCodeList) languages.push_back(std::to_string(code));
  GuildConditionsSearchDataModel conditions;
  conditions.gvgTimeType = timeGrid->GvgTimeType();
  conditions.styleType = ChosenOf(*styleTypeButtons);
  conditions.gvgJoinType = ChosenOf(*gvgJoinTypeButtons);
  conditions.actionType = ChosenOf(*actionTypeButtons);
  conditions.guildRankType = GuildConditionsSearchDataModel::ConvertListToBit(ranks);
  conditions.acceptType = ChosenOf(*acceptTypeButtons);
  // Codes 1 and 3 become "1,3"; no codes give an empty text.
  conditions.guildLanguageUserCode = Join(languages, ",");
  // Only the first country code is used, and -1 stands for none.
  conditions.guildCountryCode = GuildCountryCodeList.empty() ? -1 : GuildCountryCodeList[0];
  return conditions;
}

}  // namespace Varek::View::Guild
