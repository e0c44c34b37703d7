#pragma once
#include "engine/core/Callback.h"
#include "engine/render/Sprite.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "game/net/gacha/GachaRateRecords.h"

namespace Varek::Model::CardMerge {
struct CardPreMergeDataModel;
}
namespace Varek::Model::Character {
class CharacterModel;
}
namespace Varek::Model::Gacha {
class GachaModel;
}

// What the popups beside the gacha's pickups are opened with.
namespace Varek::View::Gacha {

struct GachaRateDetailPopupData {
  Ptr<GachaSeriesModel> gachaSeriesModel;
  GetGachaRateRes getGachaRateRes;
  Ptr<Model::Gacha::GachaModel> gachaModel;
  Ptr<const Model::Gacha::GachaMstContainer> gachaMstContainer;
  Callback<> resumeAnimatorAction;  // each time that the popup is seen again

  bool isBeginner() const { return GachaContext::IsBeginnerStepupBanner(gachaSeriesModel->Group()); }
  int step() const { return gachaSeriesModel->IsStepupGacha() ? gachaSeriesModel->CurrentStep() : 0; }  // 0: none
};

struct GachaAnniversaryRateDetailPopupData {
  std::vector<SpritePtr> sprites;  // from top to bottom; one that is missing is none
  Callback<> resumeAnimatorAction, closeAct;
};

struct GachaArtDetailPopupData {
  Ptr<Model::Card::CardModel> cardModel;
  Ptr<Model::CardMerge::CardPreMergeDataModel> cardPreMergeDataModel;
  Callback<> okAct;
};

// Of a weapon that brings a job.
struct GachaCardDetailPopupData {
  Ptr<Model::Card::CardModel> cardModel;
  Ptr<Model::Character::CharacterModel> characterModel;
  Callback<> resumeAnimatorAction, okAct;
};

// Of a card that was drawn.
struct GachaResultCardDetailPopupData {
  Ptr<Model::Card::CardModel> cardModel;
  SpritePtr cardSprite;
  int characterMstId{};  // the job that it has brought, or 0
  Ptr<const Model::Gacha::GachaMstContainer> gachaMstContainer;
  bool isLevelMax{};
};

}  // namespace Varek::View::Gacha
