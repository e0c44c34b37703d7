/*
 * Holds a snapshot of each master table that Join and SlotsOf need to put a card together, and
 * hands them out by const reference. Each snapshot is given the column that its rows are looked up
 * by, so Find expects a value of that column, which isn't always the table's own id. The
 * references are valid only while the container lives.
 */
#pragma once
#include "game/model/card/CardModel.h"
#include "game/model/mst/MstSnapshot.h"

namespace Varek::Model::Card {

// All master tables that cards are made of, as they were when this was made. It is cheap enough for one card; a screen
// with many keeps one, which then finds rows by index.
//
//   const CardMstModel card = container.CardMstModelList().Find(cardMstId);
class CardMstContainer {
 public:
  const auto& CardMstModelList() const { return cardMstModelList; }
  const auto& SkillMstModelList() const { return skillMstModelList; }
  const auto& ArtMstModelList() const { return artMstModelList; }
  const auto& ProtectorSkillMstModelList() const { return protectorSkillMstModelList; }
  const auto& LimitBreakSkillMstModelList() const { return limitBreakSkillMstModelList; }
  const auto& CardEvolutionMstModel() const { return cardEvolutionMstModelList; }
  const auto& CardSkillCustomMstModelList() const { return cardSkillCustomMstModelList; }
  const auto& LimitBreakNightmareSkillMstModelList() const { return limitBreakNightmareSkillMstModelList; }
  const auto& LimitBreakNightmareEffectMstModelList() const { return limitBreakNightmareEffectMstModelList; }

 private:
  template <class Model>
  using Table = Mst::MstSnapshot<Model>;

  Table<CardMstModel> cardMstModelList{&Data::Mst::CardMstRecord::cardMstId};
  Table<Skill::SkillMstModel> skillMstModelList{&Data::Mst::SkillMstRecord::skillMstId};
  Table<Art::ArtMstModel> artMstModelList{&Data::Mst::ArtMstRecord::artMstId};
  Table<Skill::ProtectorSkillMstModel> protectorSkillMstModelList{
      &Data::Mst::ProtectorSkillMstRecord::protectorSkillMstId};
  Table<Skill::LimitBreakSkillMstModel> limitBreakSkillMstModelList{
      &Data::Mst::LimitBreakSkillMstRecord::limitBreakSkillMstId};
  // The accessor of the same name hides the type inside this class, so the type needs its
  // namespace in front. This table and the next are keyed by the card, so a card's own id finds
  // its recipe.
  Table<Card::CardEvolutionMstModel> cardEvolutionMstModelList{&Data::Mst::CardEvolutionMstRecord::cardMstId};
  Table<CardSkillCustomMstModel> cardSkillCustomMstModelList{&Data::Mst::CardSkillCustomMstRecord::cardMstId};
  // Keyed by the unique id, so all forms of a card lead to the same row.
  Table<Skill::LimitBreakNightmareSkillMstModel> limitBreakNightmareSkillMstModelList{
      &Data::Mst::LimitBreakNightmareSkillMstRecord::cardUniqueId};
  // One uniqueEffectId can have several rows, which is why SlotsOf reads this table with FindAll.
  Table<Skill::LimitBreakNightmareEffectMstModel> limitBreakNightmareEffectMstModelList{
      &Data::Mst::LimitBreakNightmareEffectMstRecord::uniqueEffectId};
};

}  // namespace Varek::Model::Card

namespace Varek {
using Model::Card::CardMstContainer;
}  // namespace Varek
