/*
 * Fills the popups for a ship's parts: the question before a purchase, the details of a part, the
 * filter and the sorting. SetData returns false for data of another type. The filter and sort
 * popups keep the choice to themselves and renew the OK button's action in Choose, so the screen
 * hears of a choice only when OK is pressed. Small functions at the top build the notes, and
 * Telling builds the actions that reach the screen.
 */
#include "game/view/guild_ship_customize/GuildShipPopups.h"

#include "common/util/DateUtil.h"
#include "engine/core/scene/SceneManager.h"
#include "game/config/SceneType.h"
#include "game/config/ViewDefine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ToStringExtand.h"
#include "game/model/guild_ship_customize/GuildShipCustomizeDefine.h"

namespace Varek::View::GuildShipCustomize {

namespace {

using Define = GuildShipCustomizeDefine;
using Handler = IGuildShipCustomizeEventHandler;

std::string Number(int value) { return ToStringExtand::ToStringWithComma(value); }

template <class Interface = Handler, class Call>
Callback<> Telling(Call call) {
  // The current screen is looked up when the callback runs, not when it is made. The call is
  // copied in, so whatever it captures by pointer has to live until then.
  return [call] { CurrentScreen::Send<Interface>(call); };
}

// The gap goes only between texts: adding "A" to an empty note gives "A", and adding "B" with a
// line break then gives "A", a break and "B".
void Append(std::string& note, const char* gap, const std::string& more) { note += (note.empty() ? "" : gap) + more; }

std::string LimitLine(const CustomizeViewData& row) {
  const std::string end = row.EndTime().ToString(DateUtil::GetDateFormat(LocalizationManager::Language()) + " HH:mm");
  return ViewDefine::ColorText(Define::LimitTextFormat(end), "B42F00");
}

// The question comes first; the end of a limited offer and the caution for a series follow, each
// after a blank line, if they apply.
std::string QuestionOf(const CustomizeViewData& row) {
  std::string text = Define::BuyCautionTextFormat(Define::GetCustomizeTypeInSentences(row.PartsType()));
  if (row.IsLimited()) Append(text, "\n\n", LimitLine(row));
  if (row.IsSeries())
    Append(text, "\n\n", Define::SeriesCautionText() + "\n" + Define::CustomizeSeriesDontHavePartsHpBonusCautionText());
  return text;
}

std::string NoteOf(const CustomizeViewData& row, bool lacksPoints) {
  // For an owned part the price, time limit and reward text no longer matter. Only a series still
  // has something to say, and other parts get an empty note.
  if (row.IsOwnedRow())
    return row.IsSeries() ? Define::CustomizeSeriesDetailPopupCautionText() + "\n" +
                                Define::CustomizeSeriesHasPartsHpBonusCautionText()
                          : "";
  std::string text = lacksPoints ? Define::ShortGuildShipPtText() : "";
  if (row.IsLimited()) text += "\n\n" + LimitLine(row);
  if (row.isReward()) Append(text, "\n", row.Description());
  if (row.IsSeries()) Append(text, "\n", Define::CustomizeSeriesDontHavePartsHpBonusCautionText());
  return text;
}

}  // namespace

void GuildShipPartsPopup::ShowParts(const ShownParts& parts, const std::string& note) {
  objectImage->SetSprite(parts.itemImage);
  // A part without a picture hides the image, which would otherwise be drawn empty.
  objectImage->GetObject().SetActive(static_cast<bool>(parts.itemImage));
  itemName->SetText(parts.data->Name());
  itemDescription->SetText(Define::SiegeHpBonusTextFormat(Number(parts.data->SiegeHpBonus())));
  cautionText->SetText(note);
  if (!note.empty()) GrowWith(*cautionText);
}

bool GuildShipCustomizeConfirmPopup::SetData(const BaseInitialData& data) {
  const auto* asked = data.As<InitialData>();
  if (!asked) return false;
  const CustomizeViewData& row = *asked->parts.data;
  // The same popup serves twice: before the trade it asks and compares the values, and after it
  // the comparison is hidden and the text tells of the purchase.
  beforeAfterParts->GetObject().SetActive(!asked->isAfterTrade);
  beforeAfterParts->beforeHpValueText->SetText(Number(asked->totalSiegeHp));
  beforeAfterParts->afterHpValueText->SetText(Number(asked->totalSiegeHp + row.AfterTradeSiegeHpBonus()));
  beforeAfterParts->beforePointValueText->SetText(Number(asked->guildShipPt));
  // With 1000 points and a price of 300, the two texts read 1,000 and 700.
  beforeAfterParts->afterPointValueText->SetText(Number(asked->guildShipPt - row.ItemNum()));
  ShowParts(asked->parts, asked->isAfterTrade ? Define::AfterBuyCautionTextFormat(row.Name()) : QuestionOf(row));

  // The request is copied into the action, because the data given to SetData need not outlive this
  // call.
  okButton->SetAction(Telling([asked = *asked](Handler& screen) { screen.OnClickApiExecuteButton(asked); }));
  // The back key passes on this same action, read from the button at the moment the key is
  // pressed.
  closeButton->SetAction(asked->onHidePopupAction);
  // The list behind it is stale after a purchase, however the popup is closed.
  androidBackKeyAction = Telling<EventHandler::Common::IPopupHideEventHandler>(
      [this](auto& screen) { screen.OnHidePopup(this, closeButton->Action()); });
  return true;
}

bool GuildShipCustomizeDetailPopup::SetData(const BaseInitialData& data) {
  const auto* shown = data.As<InitialData>();
  if (!shown) return false;
  constexpr TextKey price{919307};
  const CustomizeViewData& row = *shown->parts.data;
  // The price appears only when the points fall short in a trade and the player has the right to
  // the ship. Without that right, neither the price nor the line about missing points is shown.
  const bool lacksPoints = shown->hasShipRight && row.isTrade() && row.IsShortPt();
  itemNumText->GetObject().SetActive(lacksPoints);
  itemNumText->SetText(price(Number(row.ItemNum())));
  ShowParts(shown->parts, NoteOf(row, lacksPoints));
  return true;
}

void GuildShipCustomizeRefinePopup::OnCreate() {
  resetButton->onClick.Add([this] { Choose({}); });
  gainTypeButtons->onTap.Add([this](int gainType) {
    // A tap toggles: erase returns how many it removed, and 0 means that the type was off and is
    // to be added. With 1 and 3 chosen, tapping 3 leaves 1, and tapping 2 gives 1, 3, 2.
    if (!std::erase(chosen, gainType)) chosen.push_back(gainType);
    Choose(chosen);
  });
}

bool GuildShipCustomizeRefinePopup::SetData(const BaseInitialData& data) {
  const auto* filter = data.As<RefineDic>();
  // Works on a copy because operator[] may insert. A filter without this category gives an empty
  // list, so no button is on.
  if (filter) Choose(RefineDic(*filter)[GuildShipCustomizeRefineCategory::GainType]);
  return filter;
}

void GuildShipCustomizeRefinePopup::Choose(std::vector<int> gainTypes) {
  chosen = std::move(gainTypes);
  for (const int gainType : gainTypeButtons->Values())
    gainTypeButtons->ButtonOf(gainType)->SetOn(std::ranges::count(chosen, gainType));
  const RefineDic filter{{GuildShipCustomizeRefineCategory::GainType, chosen}};
  // The action carries its own copy of the filter, so it has to be set anew whenever the choice
  // changes.
  okButton->SetAction(Telling([filter](Handler& screen) { screen.OnClickRefineOkButton(filter); }));
}

void GuildShipCustomizeSortPopup::OnCreate() {
  resetButton->onClick.Add([this] { Choose({}); });
  orderButtons->onTap.Add([this](int order) { Choose({chosen.sortType, static_cast<OrderType>(order)}); });
  sortTypeButtons->onTap.Add([this](int key) {
    const auto tapped = static_cast<GuildShipCustomizeSortType>(key);
    // Tapping the chosen sort type again takes it back to None; the order is kept either way.
    Choose({tapped == chosen.sortType ? GuildShipCustomizeSortType::None : tapped, chosen.orderType});
  });
}

bool GuildShipCustomizeSortPopup::SetData(const BaseInitialData& data) {
  const auto* choice = data.As<InitialData>();
  if (!choice) return false;
  // The popup is shared by two scenes that offer different sort types, and the scene's name tells
  // which list applies.
  const bool isTrade = GetObject().GetScene()->Name() == NameOf(SceneType::GuildShipPartsTrade);
  const std::vector<int>& offered = isTrade ? tradePartsSceneButtons : customizeSceneButtons;
  // Goes through all the buttons, so that those outside the list are withdrawn too.
  for (const int key : sortTypeButtons->Values()) sortTypeButtons->SetOffered(key, std::ranges::count(offered, key));
  Choose(*choice);
  return true;
}

void GuildShipCustomizeSortPopup::Choose(InitialData choice) {
  chosen = choice;
  orderButtons->ShowOnly(static_cast<int>(choice.orderType));
  sortTypeButtons->ShowOnly(static_cast<int>(choice.sortType));
  okButton->SetAction(
      Telling([choice](Handler& screen) { screen.OnClickSortOkButton(choice.sortType, choice.orderType); }));
}

PREFAB("Popup/GuildShipCustomize/GuildShipCustomizeConfirmPopup", GuildShipCustomizeConfirmPopup);
PREFAB("Popup/GuildShipCustomize/GuildShipCustomizeDetailPopup", GuildShipCustomizeDetailPopup);
PREFAB("Popup/GuildShipCustomize/GuildShipCustomizeRefinePopup", GuildShipCustomizeRefinePopup);
// The path says Sorting where the class says Sort, so it can't be derived from the class name.
PREFAB("Popup/GuildShipCustomize/GuildShipCustomizeSortingPopup", GuildShipCustomizeSortPopup);

}  // namespace Varek::View::GuildShipCustomize
