#pragma once
#include "game/model/card/CardLimitBreakLogDataModel.h"
#include "game/model/card/CardMstModel.h"
#include "game/view/card/CardBadges.h"
#include "game/view/card/LimitBreakIcon.h"
#include "game/view/card_merge/BaseCardImage.h"
#include "game/view/common/PictureLoad.h"

namespace Varek::Model::Card {
class CardModel;
}

namespace Varek::View::CardMerge {

// The card that is to grow, large, with a copy of its picture for the effects. The frame of each kind of growth adds
// what else it shows.
class LargeCardFrame : public Component {
 protected:
  void ShowCard(const Model::Card::CardModel& card);
  void OnEnable() override;  // a detail screen may have let go of the picture

  WIRED(BaseCardImage, baseCardImage);
  WIRED(BaseCardImage, baseCardImageEffect);
  WIRED(AttributeIcon, attributeIcon);

 private:
  void LoadPicture();

  CardMstModel cardMstModel;
  PictureLoad pictureLoad;
};

// Of a merge and of a limit break.
class BaseCardFrame : public LargeCardFrame {
 public:
  // With a preview, the gems that it promises blink.
  void Initialize(const Model::Card::CardModel& cardModel,
                  const std::optional<CardPreLimitBreakLogDataModel>& cardPreLimitBreakLogDataModel = {});
  void ShineLimitBreaks() { limitBreakIcon->ShineAnimation(); }

 private:
  WIRED(Image, weaponStageFrame);
  WIRED(LimitBreakIcon, limitBreakIcon);
};

}  // namespace Varek::View::CardMerge
