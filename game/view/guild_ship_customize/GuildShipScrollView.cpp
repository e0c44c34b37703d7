/*
 * Fills a scrolling list of ship parts and series, several cells to a row, and answers its
 * touches. GuildShipScrollView keeps the entries and the selection; when the list asks for a row,
 * CellAt has each CustomizeParts in it show one entry or go blank. Switching a filled cell on
 * starts its picture load, and a touched button reads the entry from the cell above it at that
 * moment.
 */
#include "game/view/guild_ship_customize/GuildShipScrollView.h"

#include "engine/core/Log.h"
#include "game/asset_bundle/guildship/GuildshipIconAssetLoader.h"
#include "game/global/ToStringExtand.h"
#include "game/view/common/ShownPictures.h"

namespace Varek::View::GuildShipCustomize {

// Looked up at each touch and not stored in the button, since a cell is given other entries as the
// list reuses it. The picture in the result is still null while its load runs.
static ShownParts ShownAt(Component& button) { return button.GetComponentInParent<CustomizeParts>()->Shown(); }

void SelectPartsButton::ExecuteClick(Handler& controller) { controller.OnClickSelectParts(ShownAt(*this)); }
void SelectPartsButton::ExecutePress(Handler& controller) {
  Log::Warning("ExecutePress");
  controller.OnPressSelectParts(ShownAt(*this));
}
void PartsDetailButton::Execute(Handler& controller) { controller.OnClickPartsDetailButton(ShownAt(*this)); }

void CustomizeParts::Initialize(Ptr<const CustomizeViewData> data, const SelectedParts& selectedParts,
                                bool hasShipRight) {
  // Reset first drops the earlier entry with its picture and load. Switching the object on comes
  // last, because OnEnable needs shown.data to know what to load.
  Reset();
  shown.data = std::move(data);
  ShowDetailButton(hasShipRight);
  ShowSelectedFrame(selectedParts);
  GetObject().SetActive(true);
}

void CustomizeParts::Reset() {
  imageLoad.Stop();
  GetObject().SetActive(false);
  // Hidden until ShowImage, so that the earlier entry's picture does not stand beside the new
  // entry's texts.
  itemImage->GetObject().SetActive(false);
  shown = {};
}

void CustomizeParts::OnEnable() {
  // A cell that is switched on again keeps the picture it has; one whose load brought none tries
  // again.
  if (!shown.data || shown.itemImage) return;
  const int id = shown.data->MstId();
  const bool isSeries = shown.data->IsSeries();
  ShownPictures::Load(imageLoad, this, fmt::format("ship {} {}", isSeries ? "series" : "part", id),
                      isSeries ? GuildshipIconAssetLoader::LoadGuildShipSeriesIconSprite(id)
                               : GuildshipIconAssetLoader::LoadGuildShipPartsIconSprite(id),
                      [this](const SpritePtr& image) { ShowImage(image); });
}

void CustomizeParts::ShowImage(const SpritePtr& image) {
  shown.itemImage = image;
  itemImage->SetSprite(image);
  itemImage->GetObject().SetActive(static_cast<bool>(image));
}

void CustomizeParts::ShowDetailButton(bool hasShipRight) {
  const CustomizeViewData& row = *shown.data;
  // A trade row seen with hasShipRight gets the buy label and a price, any other the detail label.
  // Owned rows have no button at all.
  const bool canBeBought = row.isTrade() && hasShipRight;
  actionButton->GetObject().SetActive(!row.IsOwnedRow());
  actionButton->SetLabel(canBeBought ? Define::ButtonTextBuy() : Define::ButtonTextDetail());
  priceText->GetObject().SetActive(canBeBought);
  priceText->SetText(ToStringExtand::ToStringWithComma(row.ItemNum()));
  DimActionButton(row.isTrade() && row.IsShortPt());
}

void CustomizeParts::DimActionButton(bool isDim) {
  actionButton->TargetGraphic()->SetColor(isDim ? Color::FromBytes(200, 200, 200) : Color::White());
  const auto label = actionButton->GetObject().Child("label")->GetComponent<Text>();
  TextStyle style = label->Style();
  // Remembered only when there is one, so dimming twice in a row does not lose it: the second call
  // finds no shadow and leaves labelShadow as it was.
  if (style.shadow) labelShadow = style.shadow;
  style.shadow = isDim ? std::nullopt : labelShadow;
  label->SetStyle(style);
}

void CustomizeParts::ShowSelectedFrame(const SelectedParts& selectedParts) {
  if (shown.data)
    selectFrameImage->GetObject().SetActive(selectedParts.IsSelected(shown.data->PartsType(), shown.data->MstId()));
}

void GuildShipScrollView::Initialize(GuildShipPartsType partsType, CustomizeRows rows, const SelectedParts& selected,
                                     bool hasShipRight) {
  viewData = std::move(rows);
  selectedParts = selected;
  this->hasShipRight = hasShipRight;
  cellHeight = Define::GetCellHight(viewData);
  noneListText->GetObject().SetActive(viewData.empty());
  noneListText->SetText(Define::NoneListTextFormat(Define::GetCustomizeTypeInSentences(partsType)));
  // Set last: through the source the list asks for the count, height and cells that the lines
  // above prepare.
  scroller->SetSource(this);
}

Ref<SceneObject> GuildShipScrollView::CellAt(ListView& list, int index) {
  const auto row = list.TakeCell<CustomizePartsList>(customizePartsList);
  // If a row held three cells, row 2 would start at entry 6; of seven entries it would show one
  // and blank the other two cells.
  size_t place = static_cast<size_t>(index) * Define::ListContentNum;
  for (const auto& cell : row->cells) {
    if (place < viewData.size())
      cell->Initialize(viewData[place++], selectedParts, hasShipRight);
    else
      cell->Reset();
  }
  return &row->GetObject();
}

void GuildShipScrollView::UpdateSelected(const SelectedParts& selected) {
  // Kept for the rows that CellAt fills later; the loop serves those already on screen.
  selectedParts = selected;
  for (const auto& row : scroller->VisibleCells())
    for (const auto& cell : row.object->GetComponent<CustomizePartsList>()->cells) cell->ShowSelectedFrame(selected);
}

void GuildShipScrollView::SetScrollerSize() {
  scroller->GetObject().GetTransform().Stretch(0, 0, -Define::RewardListStretchTop, 0);
  scroller->SetSpacing(0, Define::RewardListPaddingTop);
}

}  // namespace Varek::View::GuildShipCustomize
