// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/card/CardView.h"

namespace Varek::View::Card {

// The plainer tile of the recycle gacha. Its scene data leaves out the marks for skills, the sub deck and protector
// parts; what differs beyond that holds when it is called on this class.
class RecycleGachaCardView : public CardView {
 public:
  enum class Type {
    CardList,
    CardSelect,
    DeckSetConfirm,
    DeckDetail,
    DeckCardSelect,
    CardMergeMaterialSelect,
    CardMergeBaseSelect,
    LimitBreakMaterialSelect,
    LimitBreakBaseSelect,
    EvolutionBaseSelect,
    CardSale,
    NightmareSearch
  };

  void Initialize(const CardPtr& card, bool isShowCardStatus);
  void InitializeDeckDetail(const CardPtr& card, bool isDisable);
  void InitializeMergeMaterial(const CardPtr& card);
  void InitializeLimitBreakMaterial(const CardPtr& card) { InitializeMergeMaterial(card); }
  void InitializeCardSale(const CardPtr& card);
  void SwitchCardStatus(CardNumberViewType cardNumberViewType);
  void SetImageSprite(const SpritePtr& sprite);
  std::string levelDisplayStr() const override;
  std::string materialLevelDisplayStr() const override { return "Lv.1/1"; }

 protected:
  std::string LevelPrefix() const override;
  std::string CostCaption() const override { return "Cost"; }
  bool DoesWithoutMaxIcon() const override;
};

}  // namespace Varek::View::Card
