#include "game/view/deck/SortingButtonView.h"

#include "engine/core/Log.h"
#include "engine/device/Preferences.h"
#include "game/util/PlayerPrefUtil.h"

namespace Varek::View::Deck {

void SortingButtonView::InitState() {
  using Keys = Util::PlayerPrefUtil;
  constexpr const char* keys[] = {Keys::RefineWeaponKey,        Keys::RefineProtectorKey,
                                  Keys::RefineMergeMaterialKey, Keys::RefineEvolutionMaterialKey,
                                  Keys::RefineArtKey,           Keys::RefineOtherItemKey};
  const auto index = static_cast<size_t>(SortingType());
  const bool isKnown = index < std::size(keys);
  if (!isKnown) Log::Error("不明のMedalExchangeCardSortingType {}", index);
  SetState(isKnown && Preferences::GetInt(keys[index]) == 1);
}

void SortingButtonView::SetState(bool isOn) {
  currentEnable = isOn;
  UpdateState();
}

void SortingButtonView::UpdateState() {
  enableButtonState->SetActive(currentEnable);
  disableButtonState->SetActive(!currentEnable);
}

}  // namespace Varek::View::Deck
