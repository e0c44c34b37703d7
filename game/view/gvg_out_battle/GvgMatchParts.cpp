/*
 * Fills the small parts that show a guild battle in lists and on pages: time slot, outcome,
 * position and opponent. The opponent view is the one with an order to keep: ShowButton picks one
 * of three buttons and clears the old flag, and ShowFlag then starts loading the new one.
 */
#include "game/view/gvg_out_battle/GvgMatchParts.h"

#include "common/util/DateUtil.h"
#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/global/language/TextKey.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GvgOutBattle {

using Data::GvgOutBattle::partySequenceType;

// The stored end is a second early, so 21:19:59 becomes 21:20. The date is taken from the start
// alone.
std::string GvgTimeSlot(DateTime start, DateTime end) {
  return start.ToString(LuskoCommon::DateUtil::GetFullDateFormat(LocalizationManager::Language())) + " " +
         start.ToString("HH:mm") + " ~ " + end.AddSeconds(1).ToString("HH:mm");
}

void GvgOutcomeView::Hide() {
  for (const auto& stamp : {gvgResultWinParts.Get(), gvgResultLoseParts.Get(), gvgResultDrawParts.Get()})
    stamp->SetActive(false);
}

// A value that is neither front nor back hides both icons.
void GvgPositionView::Show(int partySequence) {
  gvgScheduleFrontPositionIcon->SetActive(partySequence == static_cast<int>(partySequenceType::front));
  gvgScheduleBackPositionIcon->SetActive(partySequence == static_cast<int>(partySequenceType::back));
}

void GvgOpponentView::ShowButton(const ScreenButton& shown) {
  // The casts give the buttons one pointer type, so they fit one list and compare with the address
  // of the one to show.
  for (ScreenButton* button : {static_cast<ScreenButton*>(gvgEnemyGuildButton.Get()),
                               static_cast<ScreenButton*>(gvgEnemyGuildCloseButton.Get()),
                               static_cast<ScreenButton*>(gvgBlindEnemyGuildButton.Get())})
    button->GetObject().SetActive(button == &shown);
  gvgEnemyGuildFlag->GetObject().SetActive(false);
  // Ends the load begun for an earlier guild, whose flag could otherwise turn up beside the new
  // name. ShowFlag must therefore come after ShowButton.
  flagLoad.Stop();
}

void GvgOpponentView::ShowSecret(int countryCode) {
  constexpr TextKey secret{51675};
  ShowButton(*gvgBlindEnemyGuildButton);
  gvgBlindEnemyGuildButton->SetLabel(secret());
  ShowFlag(countryCode);
}

void GvgOpponentView::Show(int guildDataId, const std::string& guildName, int countryCode) {
  if (guildDataId > 0)
    ShowButton(*gvgEnemyGuildButton);
  else
    ShowButton(*gvgEnemyGuildCloseButton);
  // Set even when the id is below 1 and the button hidden, so no id of an earlier guild stays
  // behind.
  gvgEnemyGuildButton->SetGuildDataId(guildDataId);
  gvgEnemyGuildButton->SetLabel(WithoutEffect(guildName));
  gvgEnemyGuildCloseButton->SetLabel(WithoutEffect(guildName));
  ShowFlag(countryCode);
}

void GvgOpponentView::ShowFlag(int countryCode) {
  flagLoad.Start(this, FlagAssetLoader::LoadFlagData(countryCode), [this](const SpritePtr& flag) {
    // Without a picture the flag stays hidden, as ShowButton left it.
    if (!flag) return;
    gvgEnemyGuildFlag->SetSprite(flag);
    gvgEnemyGuildFlag->GetObject().SetActive(true);
  });
}

}  // namespace Varek::View::GvgOutBattle
