/*
 * Keeps the choice between single and multiple selection in the key-value store and shows it by
 * switching the two covers.
 */
#include "game/controller/card/CardSelectModeController.h"

#include "common/data/Kvs.h"

namespace Varek::Controller::Card {

using Data::Card::CardSelectModeValue;

CardSelectModeController::Mode CardSelectModeController::StoredMode() {
  if (const auto stored = Kvs::Instance().GetDataSync<CardSelectModeValue>()) return static_cast<Mode>(stored->mode);
  // On first use a default value is written, so that later reads find one.
  Kvs::Instance().SetData(CardSelectModeValue());
  return Mode::Single;
}

void CardSelectModeController::OnCreate() {
  singleButton->onClick.Add({this, &CardSelectModeController::OnSingleButtonClick});
  multiButton->onClick.Add({this, &CardSelectModeController::OnMultiButtonClick});
}

void CardSelectModeController::Choose(Mode mode) {
  Kvs::Instance().SetData(CardSelectModeValue{.mode = static_cast<int>(mode)});
  // The comparisons exclude each other, so at most one cover is active: Multi hides the single one
  // and shows the other.
  singleOffButton->GetObject().SetActive(mode == Mode::Single);
  multiOffButton->GetObject().SetActive(mode == Mode::Multi);
}

}  // namespace Varek::Controller::Card
