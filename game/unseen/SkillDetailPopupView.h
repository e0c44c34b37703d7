// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/card_detail/SkillPopups.h"

namespace Varek::View::CardDetail {

// Lays out the areas for the skills of one kind of card.
class SkillDetailPopupView : public PopupView {
 public:
  // The order matters: SetData tests for the range from MedalExchange to Mission, so a type added
  // between them is laid out with three skills as well.
  enum class CardDetailType { Undefined = -1, MedalExchange, PresentBox, Mission, CardMerge };
  struct InitialData {
    Ptr<CardModel> cardModel;
    // Starts as 0, which is MedalExchange and not Undefined.
    CardDetailType type{};
    Ptr<Model::CardMerge::CardPreMergeDataModel> cardPreMergeDataModel;
  };

  bool SetData(const BaseInitialData& data) override;
  // Expects one of the private constants below; outside callers choose through the four named
  // methods that follow.
  void SetCardTypeSkillView(int cardType);
  void OnSetMedalTradeWeapon1TypeView(const Ptr<CardModel>&) { SetCardTypeSkillView(threeSkills); }
  void OnSetMedalTradeWeapon2TypeView() { SetCardTypeSkillView(twoSkills); }
  void OnSetMedalTradeProtectorTypeView() { SetCardTypeSkillView(protectorSkill); }
  // An art has the same two areas as the second weapon type.
  void OnSetMedalTradeArtTypeView() { SetCardTypeSkillView(twoSkills); }

 private:
  static constexpr int threeSkills = 0, twoSkills = 1, protectorSkill = 2;

  WIRED(Card::SkillRow, questSkillParts);
  WIRED(Card::SkillRow, questSupportSkillParts);
  WIRED(Image, punctuationLine001);
  WIRED(Card::SkillRow, gvgSkillParts);
  WIRED(Image, punctuationLine002);
  WIRED(Card::SkillRow, gvgSupportSkillParts);
  WIRED(HidePagePopupButton, closeButton);
  // Written only once the data's type has matched, so a refused SetData leaves the earlier copy in
  // place.
  InitialData initData;
};

}  // namespace Varek::View::CardDetail
