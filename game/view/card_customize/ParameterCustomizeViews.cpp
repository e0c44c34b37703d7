/*
 * Shows the stats of a weapon before and after customising, and the materials chosen for it. Show
 * passes each stat's pair of values to the status panel and then has the material panel rebuild
 * itself from the same allotment. That panel shows either a message or a strip of icons, which
 * Arrange places and OnUpdate gives arrows when it scrolls.
 */
#include "game/view/card_customize/ParameterCustomizeViews.h"

#include "game/view/common/Copies.h"

namespace Varek::View::CardCustomize {

using Card::ShowPart;

void ParameterCustomizeMaterial::OnCreate() {
  leftArrowButton->onClick.Add([this] { ScrollTo(0); });
  rightArrowButton->onClick.Add([this] {
    // Width of the view less that of the content: 400 less 500 gives -100, which moves the content
    // left to show its end.
    ScrollTo(scrollView->GetObject().GetTransform().Size().x - scrollView->Content()->GetTransform().Size().x);
  });
}

void ParameterCustomizeMaterial::ScrollTo(float position) {
  // Movement left over from a drag would work against the tween.
  scrollView->StopMovement();
  Tween::MoveX(*scrollView->Content(), position, 1);
}

void ParameterCustomizeMaterial::OnUpdate() {
  const float position = scrollView->NormalizedPosition().x;
  // At position 0 only the right arrow shows, at 1 only the left. A strip that doesn't scroll has
  // neither.
  ShowPart(rightArrowButton, IsScrolling() && position <= 0.5f);
  ShowPart(leftArrowButton, IsScrolling() && position > 0.51f);
}

void ParameterCustomizeMaterial::Initialize(const ParameterAllotment& allotment) {
  using Define = CardCustomizeDefine;
  // Having no materials and a weapon at its limit both lock the panel. If both hold, the message
  // names the lack of materials, as it tests isHeld first.
  const bool isHeld = allotment.HeldNum() > 0, isLocked = !isHeld || allotment.IsMaxParameterWeapon();
  messageText->SetText(!isHeld    ? Define::HaveNotMaterialText()
                       : isLocked ? Define::AlreadyMaxParamterWeaponText()
                                  : Define::PleaseAddMaterialText());
  const bool hasMaterials = !isLocked && allotment.AllSelectedNum() > 0;
  addMaterialButton->SetInteractable(!isLocked);
  ShowPart(addMaterialButton->lockImage, isLocked);
  ShowPart(messageText, !hasMaterials);
  ShowPart(scrollView, hasMaterials);
  // Arrange lays out the whole of places, so the old copies go before new ones are added.
  DestroyCopies(places);
  if (hasMaterials) ShowMaterials(allotment);
}

void ParameterCustomizeMaterial::ShowMaterials(const ParameterAllotment& allotment) {
  std::vector<int> shown;
  for (const auto& selected : allotment.SelectedItemList()) {
    const int id = selected.itemMstId;
    // A material can be selected for more than one stat. It gets one icon, with GetUseItemNum as
    // its number.
    if (selected.num < 1 || std::ranges::count(shown, id)) continue;
    shown.push_back(id);
    const auto place = AddCopy(itemViewPrefab, scrollView->Content().Get());
    place->InitializeObjectView(ItemMstModelRepository::GetByItemMstId(id));
    place->SetData(allotment.GetUseItemNum(id));
    places.push_back(place);
  }
  Arrange();
}

// Up to four stand in one row, up to eight in two of four. More fill both rows column by column.
void ParameterCustomizeMaterial::Arrange() {
  constexpr int columns = 4;
  const int count = static_cast<int>(places.size()), rows = count > columns ? 2 : 1;
  for (int i = 0; i < count; i++) {
    // With 6 icons, i = 5 goes to column 1, row 1. With 9 it goes to column 2, row 1.
    const int column = IsScrolling() ? i / rows : i % columns, row = IsScrolling() ? i % rows : i / columns;
    // Rows are centred on 0: of two, row 0 is at plus half a step and row 1 at minus half; a
    // single row is at 0.
    places[i]->GetObject().GetTransform().SetAnchoredPosition(
        {column * placeStep->x, (static_cast<float>(rows - 1) / 2 - static_cast<float>(row)) * placeStep->y});
  }
  // Adding 1 rounds an odd count up: 9 icons in two rows need 5 columns.
  const int width = IsScrolling() ? (count + 1) / rows : std::min(count, columns);
  auto& content = scrollView->Content()->GetTransform();
  content.SetSize({static_cast<float>(width) * placeStep->x, content.Size().y});
  scrollView->SetDirections(IsScrolling(), false);
  scrollView->SetNormalizedPosition({0, 1});
}

Routine ParameterCustomizeMaterial::Animate() {
  for (const auto& place : places) place->animator->SetTrigger("Customize");
  // The icons start first, and the panel's own animation half a second after them.
  co_await Seconds(0.5f);
  animator->SetTrigger("Customize");
}

void ParameterCustomizeView::Show(const ParameterAllotment& allotment) {
  const auto stat = [&](ParameterCategory category, auto show) {
    const auto& data = allotment.Of(category);
    ((*parameterCustomizeStatusValue).*show)(data.currentParameterValue, data.afterParameterValue);
  };
  using Values = Card::ParameterCustomizeStatusValue;
  stat(ParameterCategory::Attack, &Values::SetAttackPowerStatusView);
  stat(ParameterCategory::Defence, &Values::SetDefencePowerStatusView);
  stat(ParameterCategory::MagicAttack, &Values::SetMagicAttackPowerStatusView);
  stat(ParameterCategory::MagicDefence, &Values::SetMagicDefencePowerStatusView);
  material->Initialize(allotment);
  executeButton->SetInteractable(allotment.AllSelectedNum() > 0);
}

}  // namespace Varek::View::CardCustomize
