#pragma once
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/MstColumnTypes.h"
#include "game/model/card/CardTypes.h"
#include "game/model/quest_battle/BattleRecordModel.h"
#include "game/model/skill/SkillMstModel.h"

namespace Varek::Model::QuestBattle {

// A card of the player's deck in the running battle. Playing one lets the next move into the hand:
//
//   card.Use();
//   if (const auto next = QuestBattleCardModelRepository::FindLeastViewSequenceByStatusType(StatusType::SubActive))
//     next.PullFromDeck();
class QuestBattleCardModel : public BattleRecordModel<QuestBattleCardRecord> {
 public:
  QuestBattleCardModel() = default;
  explicit QuestBattleCardModel(Ptr<QuestBattleCardRecord> card);

  StatusType Status() const { return static_cast<StatusType>((*this)->status); }
  void SetStatus(StatusType status) const { (*this)->status = static_cast<int>(status); }
  void Use() const { SetStatus(StatusType::Dead); }
  void PullFromDeck() const { SetStatus(StatusType::Active); }

  Card::CardRarity Rarity() const { return static_cast<Card::CardRarity>(cardMst->rarity); }
  Data::Mst::AttributeType Attribute() const { return static_cast<Data::Mst::AttributeType>(cardMst->attribute); }
  Card::CardDetailType CardDetailType() const { return static_cast<Card::CardDetailType>(cardMst->cardDetailType); }

  const std::string& SkillName() const { return skillMst->name; }
  int Sp() const { return skillMst->sp; }
  int PrimaryIcon() const { return skillMst->primaryIcon; }
  int SecondaryIcon() const { return skillMst->secondaryIcon; }
  int RangeIcon() const { return skillMst->rangeIcon; }

 private:
  Mst::LenientMstModel<Data::Mst::CardMstRecord> cardMst;
  Skill::SkillMstModel skillMst;
};

// What is asked of the player's deck, in any kind of battle; Repository::Deck() is where that one has it.
template <class Repository, class Model>
struct BattleDeckRepository {
  using Card = QuestBattleCardRecord;

  static Model FindById(int cardDataId) {
    return FindFirst<Model>(Repository::Deck(), [&](const Card& card) { return card.cardDataId == cardDataId; });
  }
  static std::vector<Model> FindByStatus(StatusType type) {
    return FindEvery<Model>(Repository::Deck(),
                            [&](const Card& card) { return card.status == static_cast<int>(type); });
  }
  static std::vector<Model> FindByAll() { return {Repository::Deck().begin(), Repository::Deck().end()}; }
  static Model FindLeastViewSequenceByStatusType(StatusType type) {  // of equals, the first
    Ptr<Card> least;
    for (const auto& card : Repository::Deck())
      if (card->status == static_cast<int>(type) && (!least || card->viewSequence < least->viewSequence)) least = card;
    return least ? Model(least) : Model();
  }
};

struct QuestBattleCardModelRepository : BattleDeckRepository<QuestBattleCardModelRepository, QuestBattleCardModel> {
  static const std::vector<Ptr<Card>>& Deck();
};

}  // namespace Varek::Model::QuestBattle
