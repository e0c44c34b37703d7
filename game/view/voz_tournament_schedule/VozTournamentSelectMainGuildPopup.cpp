/*
 * Lets the player pick one of a match's two guilds. SetData fills the pair of cards with or
 * without comments, and a tap then runs from the card to SelectItemCallback, which stores the card
 * or clears the choice. SetButtons derives the frames and the state of the OK button from that
 * single reference, so it has to run after each change of it.
 */
#include "game/view/voz_tournament_schedule/VozTournamentSelectMainGuildPopup.h"

#include "game/config/voz_tournament/VozTournamentScheduleConfig.h"
#include "game/util/PlayerText.h"
#include "game/view/voz_tournament/VozGuilds.h"

namespace Varek::View::VozTournamentSchedule {

PREFAB("Popup/VozTournamentSchedule/VozTournamentSelectMainGuildPopup", VozTournamentSelectMainGuildPopup);

// --- A guild

void VozTournamentSelectMainGuildPopupParts::OnCreate() {
  selectButton->onClick.Add({this, &VozTournamentSelectMainGuildPopupParts::SelectGuildCallback});
}

void VozTournamentSelectMainGuildPopupParts::SetGuildInfo(const TournamentGuildData& guildInfo,
                                                          const FlagDictionary& flagDict, SelectCallback callback) {
  guildDataInfo = guildInfo;
  guildNameText->SetText(WithoutEffect(guildInfo.guildName));
  ShowMaster(*jobParts, guildInfo);
  selectCallback = std::move(callback);
  guildMasterNameText->SetText(WithoutEffect(guildInfo.guildMasterName));
  VozTournament::ShowGuildFlag(*countryFlagImage, guildInfo.countryCode, flagDict);
  rankingText->SetText(
      VozTournamentScheduleConfig::GetQualifierRankText(guildInfo.vozQualifierRanking, guildInfo.originApply));
  // The text is optional in a card, so a layout without room for comments can leave it out.
  if (commentText) commentText->SetText(WithoutEffect(guildInfo.comment));
}

void VozTournamentSelectMainGuildPopupParts::SetToggle(bool isOn) {
  isToggleOn = isOn;
  selectFrameObj->GetObject().SetActive(isOn);
}

void VozTournamentSelectMainGuildPopupParts::SelectGuildCallback() {
  // Flipped before the callback, because the popup reads the new state from the card. A second tap
  // on the same card thus takes the choice back.
  SetToggle(!isToggleOn);
  if (selectCallback) selectCallback(this);
}

// --- The popup

bool VozTournamentSelectMainGuildPopup::SetData(const BaseInitialData& data) {
  const auto* match = data.As<InitData>();
  // Data of another type is refused before anything on the popup has changed.
  if (!match) return false;
  initData = *match;
  // One comment is enough for both guilds to get the cards with comments.
  const bool hasComments = !initData.matchData.tournamentGuildDataA.comment.empty() ||
                           !initData.matchData.tournamentGuildDataB.comment.empty();
  ShowGuilds(hasComments ? *commentParts : *noCommentParts);
  watchingMessageText->SetText(initData.watchingMsg);
  if (!hasComments) {
    Transform& place = watchingMessageText->GetObject().GetTransform();
    // Only the height changes; the horizontal position is kept.
    place.SetAnchoredPosition({place.AnchoredPosition().x, noCommentWatchingTextPos});
  }
  // At this point it brings the frames and the OK button in line with the current choice, before
  // the first tap.
  SetButtons();
  return true;
}

void VozTournamentSelectMainGuildPopup::ShowGuilds(GuildPair& pair) {
  pair.GetObject().SetActive(true);
  const auto select = [this](Ref<VozTournamentSelectMainGuildPopupParts> parts) { SelectItemCallback(parts); };
  pair.leftGuildParts->SetGuildInfo(initData.matchData.tournamentGuildDataA, initData.flagDict, select);
  pair.rightGuildParts->SetGuildInfo(initData.matchData.tournamentGuildDataB, initData.flagDict, select);
}

void VozTournamentSelectMainGuildPopup::SelectItemCallback(Ref<VozTournamentSelectMainGuildPopupParts> parts) {
  // A card that was just switched off clears the choice instead of becoming it.
  selectedGuildParts = parts && parts->IsToggleOn() ? parts : nullptr;
  SetButtons();
}

void VozTournamentSelectMainGuildPopup::SetButtons() {
  okButtonView->SetState(selectedGuildParts != nullptr, false);
  // Runs over both pairs, including the one not in use. With the left card chosen, a tap on the
  // right one stores the right and switches the left off here. SetToggle doesn't call back, so
  // this can't start another round.
  for (const GuildPair* pair : {noCommentParts.Get(), commentParts.Get()})
    for (const auto& parts : {Ref(pair->leftGuildParts), Ref(pair->rightGuildParts)})
      parts->SetToggle(parts == selectedGuildParts);
}

}  // namespace Varek::View::VozTournamentSchedule
