/*
 * Lays out the materials picked for a merge in a scrolling strip of places and shows cost,
 * experience and medals with it. Initialize fills the places and sets the three values to zero;
 * PreMerge later replaces those zeros with the preview's figures and leaves the places alone.
 * StartMaterialAnimation depends on that layout, since it asks a place what it holds and which of
 * its two views is showing.
 */
#include "game/view/card_merge/CardMergeMaterial.h"

#include "engine/core/Log.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::CardMerge {

using Card::ShowPart;

void CardMergeMaterial::OnCreate() {
  cardGroupLeftArrowButton->onClick.Add([this] { OnSetCardGroupScrollButon(0); });
  cardGroupRightArrowButton->onClick.Add([this] {
    const auto width = [](SceneObject& object) { return object.GetTransform().Size().x; };
    // Measured at the tap, not at creation. Content 1200 wide in a view of 700 gives 500, so the
    // strip moves to -500; content narrower than the view gives a positive position, which
    // OnSetCardGroupScrollButon refuses.
    const float beyond = width(*scrollViewHorizontal->Content()) - width(scrollViewHorizontal->GetObject());
    OnSetCardGroupScrollButon(-static_cast<int>(beyond));
  });
}

// An arrow shows only at the end from which there is a long way to go.
void CardMergeMaterial::OnUpdate() {
  const float position = scrollViewHorizontal->NormalizedPosition().x;
  ShowPart(cardGroupRightArrowButton, position < 0.1f);
  ShowPart(cardGroupLeftArrowButton, position > 0.9f);
}

void CardMergeMaterial::Initialize(const MaterialModels& selectedMaterialModelList) {
  SetMaterialcardImage(selectedMaterialModelList);
  ShowValues(0, 0, 0);
  const int count = static_cast<int>(selectedMaterialModelList.size());
  if (count > 0) return materialCountValue->SetAfterMaterialCountValueView(count, materialCountmaxNum);
  materialCountValue->SetText(fmt::format("0/{}", materialCountmaxNum));
}

void CardMergeMaterial::ShowValues(int money, int experience, int medals) {
  costMoneyValue->SetMoneyValueView(money);
  experienceValue->SetExperienceValueView(experience);
  medalValue->SetMedalValueView(medals);
}

void CardMergeMaterial::SetMaterialcardImage(const MaterialModels& selectedMaterialModelList) {
  for (size_t i = 0; const auto& place : scrollViewHorizontal->rows->materialPartsViewList) {
    // Places past the end of the list get an empty pointer, which clears what an earlier list put
    // there. Materials beyond the last place are not shown.
    const auto material = i < selectedMaterialModelList.size() ? selectedMaterialModelList[i] : Ptr<MaterialModel>();
    i++;
    place->InitializeSetData(material);
    // A material with neither model counts as an item, while an empty place falls to the card view
    // with null.
    if (material && (material->ItemModel() || !material->CardModel())) {
      place->ShowItem();
      place->materialItemView->InitializeMergeTopMaterial(material);
    } else {
      place->ShowCard();
      place->cardView->InitializeMergeTopMaterial(material ? material->CardModel() : nullptr);
    }
  }
}

void CardMergeMaterial::PreMerge(const CardPreMergeDataModel& cardPreMergeDataModel, int medalCount) {
  ShowValues(cardPreMergeDataModel.costMoney, cardPreMergeDataModel.additionalExp, medalCount);
}

void CardMergeMaterial::SetExperienceCostView(CardType cardType) {
  // Hides the medals alone; experience and cost stay as they are.
  ShowPart(medalValue, cardType != CardType::Protector);
}

void CardMergeMaterial::StartMaterialAnimation() {
  for (const auto& place : scrollViewHorizontal->rows->materialPartsViewList) {
    if (!place->MaterialModel()) continue;
    if (place->IsCardPartsObjActiveSelf())
      place->cardView->StartMaterialAnimation();
    else
      place->materialItemView->StartMaterialAnimation();
  }
}

void CardMergeMaterial::OnSetCardGroupScrollButon(int scrollPos) {
  if (scrollPos > 0) return Log::Error("{}", Card::noSuchValue);
  // Stops a scroll still under way, which would otherwise pull against the tween.
  scrollViewHorizontal->StopMovement();
  Tween::MoveX(*scrollViewHorizontal->Content(), static_cast<float>(scrollPos), 1);
}

void GetMedalParts::Show(Text& text, int medals) {
  // A count that is not accepted leaves the text as it was.
  if (Card::ValueText::Accepts({medals})) text.SetText(std::to_string(medals));
}

}  // namespace Varek::View::CardMerge
