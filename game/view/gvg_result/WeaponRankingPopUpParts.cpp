/*
 * Builds the popup that ranks weapons, with a page for each measure of the chosen kind. SetData
 * asks PagesOf which pages there are, has GetCardList put the cards of each in ranked order, and
 * gives them to a copy of WeaponRankingParts. That page pairs each card with a model from
 * CardInBattle and fills its rows through the list view. Its button switches the rows between
 * figures and skill text, and isStatusView keeps the choice for rows that are filled later.
 */
#include "game/view/gvg_result/WeaponRankingPopUpParts.h"

#include "game/global/language/TextKey.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgResult {

PREFAB("Popup/GvgUserResult/WeaponRankingPopUpParts", WeaponRankingPopUpParts);

namespace {

using Data::GvgOutBattle::GvgUserResultInfoRankData;
using Data::GvgOutBattle::GvgUserResultInfoRanking;
using Data::GvgOutBattle::GvgUserResultInfoWeapon;
using Weapon = GvgUserResultInfoWeapon;

struct Page {
  TextKey caption;
  // Points to the member of Weapon that holds this page's ranking, so that one loop in SetData can
  // serve all pages.
  std::vector<GvgUserResultInfoRankData> Weapon::* ranking;
  // The pages for single kinds of weapon leave this at Damage, so they show damage and kills.
  ValueType value = ValueType::Damage;
};
struct Pages {
  // Refers into the ranking given to PagesOf, which has to outlive this.
  const Weapon& weapon;
  std::vector<Page> pages;
};

Pages PagesOf(const GvgUserResultInfoRanking& ranking, GvgUserResultType type) {
  // Relies on four consecutive text keys: 51678 gives the captions 51678 to 51681.
  const auto effects = [](int firstCaption) {
    return std::vector<Page>{{{firstCaption}, &Weapon::attack, ValueType::Attack},
                             {{firstCaption + 1}, &Weapon::magicAttack, ValueType::MagicAttack},
                             {{firstCaption + 2}, &Weapon::defence, ValueType::Defence},
                             {{firstCaption + 3}, &Weapon::magicDefence, ValueType::MagicDefence}};
  };
  switch (type) {
    case GvgUserResultType::Attack:
      return {ranking.attackWeapon,
              {{{51676}, &Weapon::damage},
               {{51677}, &Weapon::guildPoint, ValueType::GuildPoint},
               {{51429}, &Weapon::sword},
               {{51430}, &Weapon::hammer},
               {{51431}, &Weapon::gun},
               {{51432}, &Weapon::spear},
               {{51433}, &Weapon::talisman}}};
    case GvgUserResultType::Instrument: return {ranking.buffWeapon, effects(51678)};
    case GvgUserResultType::Grimoire: return {ranking.debuffWeapon, effects(51682)};
    case GvgUserResultType::Stick: return {ranking.recoveryWeapon, {{{20061}, &Weapon::recovery, ValueType::Recovery}}};
    case GvgUserResultType::Total: break;
  }
  // Total has no pages; a weapon is returned just because the reference has to bind to something.
  return {ranking.attackWeapon, {}};
}

// A card that the server has ranked without telling its figures is left out.
std::vector<GvgUserResultInfoRankCardModel> GetCardList(const std::vector<GvgUserResultInfoRankCardModel>& cardList,
                                                        const std::vector<GvgUserResultInfoRankData>& ranking) {
  std::vector<GvgUserResultInfoRankCardModel> ranked;
  // The ranking sets the order and the rank, the card list gives the figures. If cards 7, 9, 4
  // have the ranks 1, 2, 3 and the list lacks 9, the result is 7 with rank 1 and 4 with rank 3.
  for (const auto& place : ranking) {
    const auto card = std::ranges::find(cardList, place.cardMstId, &GvgUserResultInfoRankCardModel::cardMstId);
    if (card == cardList.end()) continue;
    ranked.push_back(*card);
    ranked.back().rank = place.rank;
  }
  return ranked;
}

// A copy of the card with the skill as it was in the battle.
CardView::CardPtr CardInBattle(const Model::Card::CardModels& own, const GvgUserResultInfoRankCardModel& rank) {
  // Takes the first of the player's cards with this id; if there is none, a model is made from the
  // id.
  const auto found = std::ranges::find_if(own, [&](const auto& card) { return card->CardMstId() == rank.cardMstId; });
  const auto card = found == own.end() ? CardModelRepository::MakeCardModel(rank.cardMstId) : *found;
  // The changes below go to a copy of the record, so the player's own card keeps its skill level.
  // A card without a record starts from one that has just the id.
  auto record = card->DataModel() ? *card->DataModel() : Data::Card::CardDataRecord{.cardMstId = rank.cardMstId};
  record.frontSkillLevel = rank.skillLevel;
  record.limitBreakCount = 0;
  return MakePtr<Model::Card::CardModel>(CardDataModel(std::move(record)), card->Master(), card->Slots());
}

const GvgUserResultInfoModel& FiguresOf(const GvgUserResultInfoRankCardModel& card, ValueType type) {
  switch (type) {
    case ValueType::GuildPoint: return card.guildPoint;
    case ValueType::Attack: return card.attack;
    case ValueType::MagicAttack: return card.magicAttack;
    case ValueType::Defence: return card.defence;
    case ValueType::MagicDefence: return card.magicDefence;
    case ValueType::Recovery: return card.recovery;
    case ValueType::Damage: break;
  }
  return card.damage;
}

}  // namespace

// --- A weapon

void BaseRankingList::Initialize(const GvgUserResultInfoRankCardModel& model, const CardView::CardPtr& cardModel,
                                 ValueType valueType) {
  cardView->InitializeDeckCardSelect(cardModel);
  cardView->SwitchCardStatus(CardNumberViewType::GvgSkillLevel);
  rankText->SetText(std::to_string(model.rank));
  weaponNameText->SetText(cardModel->Name());
  const bool hasSkill = cardModel->HasFrontSkill();
  skillNameText->SetText(hasSkill ? cardModel->FrontSkillName() : "");
  SetSkillDetailText(hasSkill ? cardModel->FrontSkillDescription() : "");
  const auto more = valueType == ValueType::Damage     ? GvgFigures::More::Kills
                    : valueType == ValueType::Recovery ? GvgFigures::More::Receivers
                                                       : GvgFigures::More::Nothing;
  userStatus->figures->Show(FiguresOf(model, valueType), more);
  userStatus->moreCaptionText->SetText(GvgFigures::CaptionOf(more));
}

void BaseRankingList::SetView(bool isStatusView) {
  userStatus->GetObject().SetActive(isStatusView);
  skillDetailText->GetObject().SetActive(!isStatusView);
}

// --- A page

void WeaponRankingParts::SetRankingUI(const std::string& caption,
                                      const std::vector<GvgUserResultInfoRankCardModel>& rankData, ValueType valueType,
                                      const Model::Card::CardModels& cardModelList) {
  typeHeadingText->SetText(caption);
  // Rebuilt before Show, because the callback reads entries by index whenever it fills a row, and
  // so needs them after this method has ended.
  entries.clear();
  for (const auto& rank : rankData) entries.push_back({rank, CardInBattle(cardModelList, rank)});
  noneDataText->GetObject().SetActive(entries.empty());
  parent->Show(rankingListPrefab, static_cast<int>(entries.size()), [=, this](BaseRankingList& row, int index) {
    const Entry& entry = entries[static_cast<size_t>(index)];
    row.Initialize(entry.rank, entry.card, valueType);
    // Gives a newly filled row the current view, as OnAllSetViewChangeButton reaches just the
    // visible ones.
    row.SetView(isStatusView);
  });
}

void WeaponRankingParts::OnStart() {
  statusChangeButton->onClick.Add([this] { StartTask(OnStatusChangeButtonClicked()); });
  // False, so that the switch right after turns it to true: the page opens with figures, and the
  // button gets its label.
  isStatusView = false;
  OnAllSetViewChangeButton();
}

Routine WeaponRankingParts::OnStatusChangeButtonClicked() {
  // The button stays off for the half second before the switch, so that quick presses can't start
  // a second one.
  statusChangeButton->SetInteractable(false);
  co_await Seconds(0.5f);
  statusChangeButton->SetInteractable(true);
  OnAllSetViewChangeButton();
}

void WeaponRankingParts::OnAllSetViewChangeButton() {
  constexpr TextKey skills{930341}, figures{930342};
  isStatusView = !isStatusView;
  // The label names the view that the next press brings, not the current one.
  statusChangeButton->SetLabel(isStatusView ? skills() : figures());
  for (const auto& row : parent->VisibleCells()) row.object->GetComponent<BaseRankingList>()->SetView(isStatusView);
}

// --- The popup

bool WeaponRankingPopUpParts::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  const auto [weapon, pages] = PagesOf(given->ranking, given->gvgUserResultType);
  for (const Page& page : pages)
    Common::AddCopy(weaponRankingParts, scrollSnapSelector->Content().Get())
        ->SetRankingUI(page.caption(), GetCardList(weapon.cardList, weapon.*page.ranking), page.value,
                       given->cardModelList);
  // The last argument is false if there is a single page, as for Stick, or none.
  scrollSnapSelector->InitScrollSnapSelector(static_cast<int>(pages.size()), 1, 0, 0, pages.size() > 1);
  return true;
}

}  // namespace Varek::View::GvgResult
