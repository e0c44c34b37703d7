/*
 * Fills in the line that says how many days back the history reaches.
 */
#include "game/view/present_box/PresentBoxParts.h"

#include "engine/core/Log.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::PresentBox {

void PresentDetailValueView::SetPresentDetailValueText(int days) {
  // Zero and negative counts are logged, and the previous text stays.
  if (days < 1) return Log::Error("値が存在しない");
  // The colour tag opens before the number and closes in the last piece.
  presentDetailValueText->SetText(LocalizationManager::LocalizeScript("※受け取ってから<color=#B42F00>") +
                                  std::to_string(days) +
                                  LocalizationManager::LocalizeScript("日経過以内</color>の一覧が表示されます。"));
}

}  // namespace Varek::View::PresentBox
