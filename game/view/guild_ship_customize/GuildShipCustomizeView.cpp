/*
 * Runs the view in which a guild's ship is fitted out: tabs with a list each, and the ship wearing
 * the selected parts. The number of a TabType ties together a tab's button, its list and its rows.
 * Both public routines for pictures hold an event mask while they wait, and both load through
 * LoadGuildShipTexture, which drops a picture that is no longer wanted.
 */
#include "game/view/guild_ship_customize/GuildShipCustomizeView.h"

#include "game/asset_bundle/guildship/GuildshipAssetLoader.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/ToStringExtand.h"
#include "game/util/Awaited.h"

namespace Varek::View::GuildShipCustomize {

void GuildShipCustomizeView::OnCreate() {
  // Without this, every button would report the tab with number 0.
  for (size_t tab = 0; tab < tabOffButtons.size(); tab++) tabOffButtons[tab]->tabType = static_cast<TabType>(tab);
}

void GuildShipCustomizeView::Initialize(CustomizeRowsByTab rows, const SelectedParts& selectedParts,
                                        bool hasShipRight) {
  for (size_t tab = 0; tab < rows.size(); tab++)
    guildShipScrollView[tab]->Initialize(partsTypeOfTab[tab], std::move(rows[tab]), selectedParts, hasShipRight);
}

void GuildShipCustomizeView::UpdateSelected(const SelectedParts& selected) {
  for (const auto& list : guildShipScrollView) list->UpdateSelected(selected);
}

void GuildShipCustomizeView::SwitchView(TabType tabType) {
  for (size_t tab = 0; tab < tabOffButtons.size(); tab++) {
    const bool isChosen = static_cast<TabType>(tab) == tabType;
    // The chosen tab loses its button, so it can't be tapped again.
    tabOffButtons[tab]->GetObject().SetActive(!isChosen);
    guildShipScrollView[tab]->GetObject().SetActive(isChosen);
  }
}

void GuildShipCustomizeView::GuildShipPtText(int guildShipPt) {
  guildShipPtText->SetText(ToStringExtand::ToStringWithComma(guildShipPt));
}

void GuildShipCustomizeView::InitializeChangeViewLimitedParts(bool isActive, bool isShowLimitParts) {
  if (isActive) return SetChangeViewLimitedButton(isShowLimitParts);
  for (const auto& face : switchLimitedButtons) face->GetObject().SetActive(false);
}

void GuildShipCustomizeView::SetChangeViewLimitedButton(bool isShowLimitParts) {
  // Shows the face that leads to the other offers: while limited parts are shown, it is the one
  // whose isLimited is false.
  for (const auto& face : switchLimitedButtons) face->GetObject().SetActive(face->isLimited != isShowLimitParts);
}

void GuildShipCustomizeView::InitializeSortButton(PickupSeriesType pickupSeriesType) {
  // Only hides, never shows again: for other series types the sort button stays as it is.
  if (pickupSeriesType != PickupSeriesType::Reward) return;
  sortButton->GetObject().SetActive(false);
  sortLabelText->GetObject().SetActive(false);
  for (const auto& list : guildShipScrollView) list->SetScrollerSize();
}

Routine GuildShipCustomizeView::SetGuildShipMeshRendererBySelected(SelectedParts selected) {
  // Lives in the routine's frame, so the mask lasts across the wait and goes when the routine
  // ends.
  const EventMaskCanvasScope mask(MaskType::Scene);
  std::vector<TaskHandle> updates;
  // The loads are all started before the wait, so they run side by side and not one after another.
  for (const auto type : kindsOfShipParts)
    updates.push_back(StartTask(LoadGuildShipTexture(
        type, GuildShipPartsMstModelRepository::GetByGuildShipPartsMstId(selected.MstIdOf(type)))));
  co_await Util::InTime(std::move(updates));
}

Routine GuildShipCustomizeView::SetGuildShipTexture(GuildShipPartsType type, GuildShipPartsMstModel mst) {
  const EventMaskCanvasScope mask(MaskType::Scene);
  co_await Util::InTime({StartTask(LoadGuildShipTexture(type, std::move(mst)))});
}

Routine GuildShipCustomizeView::LoadGuildShipTexture(GuildShipPartsType type, GuildShipPartsMstModel mst) {
  // Noted before the wait, so that a later call can overrule this one. If part 10 is asked for and
  // then part 12 of the same type, worn holds 12 when the picture of 10 arrives, and that picture
  // is dropped.
  const int id = worn[type] = mst->guildShipPartsMstId;
  const auto texture = co_await GuildshipAssetLoader::LoadGuildshipPartsTexture(type, id);
  if (worn[type] != id) co_return;  // a late one
  shipObject->SetGuildShipTexture(type, mst, texture);
}

}  // namespace Varek::View::GuildShipCustomize
