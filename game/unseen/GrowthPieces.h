// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/event_handler/card/MaterialEvents.h"
#include "game/view/card_merge/CardMergeMaterial.h"

// Pieces for layouts, which no screen has.
namespace Varek::View::CardMerge {

// A card's name with the stats that it can reach.
class CardMainDetailView : public Component {
 public:
  void SetUI(const CardModel& cardModel);

 private:
  WIRED(Text, cardNameText);
  WIRED(Text, cardAttackValueText);
  WIRED(Text, cardDefenceValueText);
  WIRED(Text, cardMagicAttackValueText);
  WIRED(Text, cardMagicDefenceValueText);
};

class CardList : public Component {
 public:
  enum class ViewType { Level, LimitBreak };

  void SetCardList(const CardModels& cardModelList);  // behind those that it has
  void UpdateSelectCardView(const std::vector<int>&) {}

  AUTHORED(ViewType, viewType, ViewType::Level);

 private:
  WIRED_TEMPLATE(CardView, cardPartsPrefab);
  std::vector<Ref<CardView>> possessionCardList;
};

// The strip of a merge, for cards alone.
class SkillCustomizeMateriall : public CardMergeMaterial {
 public:
  using CardMergeMaterial::materialCountmaxNum;

  void Initialize(const CardModels& cardModelList) { CardMergeMaterial::Initialize(MaterialsOf(cardModelList)); }
  void SetMaterialcardImage(const CardModels& cardModelList) {
    CardMergeMaterial::SetMaterialcardImage(MaterialsOf(cardModelList));
  }

 private:
  static MaterialModels MaterialsOf(const CardModels& cardModelList);
};

// Lays out what a confirmation says about a growth, by the kind of card.
class CardMergeConfirmParts : public Component {
 public:
  static constexpr int threeSkills = 0, twoSkills = 1, protectorSkill = 2, art = 3;

  void Initialize() { OnSetEvolutionArtTypeView(); }
  void SetCardTypeSkillView(int cardType);
  void SetEvolutionWeponTypeView(int cardType);
  void SetAfterCardMergePopupView(bool isAfter);
  void SetAfterLimitBreakPopupView(bool isAfter);

  void OnSetCardMergeWeapon1TypeView() { SetMerge(threeSkills, false); }
  void OnSetCardMergeWeapon2TypeView() { SetMerge(twoSkills, false); }
  void OnSetCardMergeProtectorTypeView() { SetMerge(protectorSkill, false); }
  void OnSetCardMergeAfterWeapon1TypeView() { SetMerge(threeSkills, true); }
  void OnSetCardMergeAfterWeapon2TypeView() { SetMerge(twoSkills, true); }
  void OnSetCardMergeAfterProtectorTypeView() { SetMerge(protectorSkill, true); }
  void OnSetLimitBreakWeapon1TypeView() { SetLimitBreak(threeSkills, false); }
  void OnSetLimitBreakWeapon2TypeView() { SetLimitBreak(twoSkills, false); }
  void OnSetLimitBreakProtectorTypeView() { SetLimitBreak(protectorSkill, false); }
  void OnSetLimitBreakAfterWeapon1TypeView() { SetLimitBreak(threeSkills, true); }
  void OnSetLimitBreakAfterWeapon2TypeView() { SetLimitBreak(twoSkills, true); }
  void OnSetLimitBreakAfterProtectorTypeView() { SetLimitBreak(protectorSkill, true); }
  void OnSetEvolutionWeapon1TypeView() { SetEvolution(threeSkills, threeSkills); }
  void OnSetEvolutionWeapon2TypeView() { SetEvolution(twoSkills, twoSkills); }
  void OnSetEvolutionProtectorTypeView() { SetEvolution(protectorSkill, protectorSkill); }
  void OnSetEvolutionArtTypeView() { SetEvolution(twoSkills, art); }

 protected:
  void OnStart() override { Initialize(); }

 private:
  void SetMerge(int cardType, bool isAfter);
  void SetLimitBreak(int cardType, bool isAfter);
  void SetEvolution(int skills, int cardType);

  WIRED(SceneObject, questSkillParts);
  WIRED(SceneObject, questSupportSkillParts);
  WIRED(SceneObject, punctuationLine001);
  WIRED(SceneObject, gvgSkillParts);
  WIRED(SceneObject, punctuationLine002);
  WIRED(SceneObject, gvgSupportSkillParts);
  WIRED_LIST(SceneObject, timeParts, 4);         // duration and lead time, of the quest's and the guild battle's skill
  WIRED_LIST(SceneObject, attackRangeParts, 2);  // of the same two
  WIRED_LIST(SceneObject, afterCardMergeParts, 27);
  WIRED_LIST(SceneObject, afterLimitBreakParts, 9);
};

// Shows a card, and does nothing when it is touched.
class CardSelectParts : public BaseButton<ICardMergeSelectMaterialEventHandler> {
 protected:
  void Execute(ICardMergeSelectMaterialEventHandler&) override {}

 private:
  WIRED(CardView, materialCard);
};

}  // namespace Varek::View::CardMerge
