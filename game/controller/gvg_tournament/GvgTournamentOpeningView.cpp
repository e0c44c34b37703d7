/*
 * Plays the entry of the tournament's guilds: it fetches them, sorts them by priority, deals them
 * out over the teams' slots and runs the animation. Play drives this once InitializeAndPlay of the
 * base has started it, and Fill does the dealing before the animation is switched on. If the fetch
 * fails, the view closes at once, and the caller's callback still runs.
 */
#include <algorithm>

#include "engine/core/scene/SceneManager.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/controller/gvg_tournament/GvgTournamentView.h"
#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "game/util/PlayerText.h"
#include "game/view/gvg_tournament/GvgTournamentButtons.h"

namespace Varek::Controller::GvgTournament {

using Net::Http::GvgTournament::GvgTournamentJoiningGuildData;
using Net::Http::GvgTournament::JoiningGuildDataListRes;

// The guilds march in under their flags.
class GvgTournamentOpeningView : public GvgTournamentView {
 public:
  int GetNavigatorTalkMstId() const override { return talkAfterwards; }

 private:
  // Eight of them come together.
  struct GvgTournamentOpeningTeam : Component {
    struct GvgTournamentOpeningGuild : Component {
      WIRED(Image, guildFlag);
      WIRED(Text, guildNameText);
    };
    WIRED_LIST(GvgTournamentOpeningGuild, guilds, 8);
  };

  Routine Play() override;
  void Fill(JoiningGuildDataListRes res);

  WIRED(Text, titleText);
  WIRED_LIST(GvgTournamentOpeningTeam, teams, 4);
  WIRED(View::GvgTournament::GvgTournamentMovieSkipButton, skipButton);

  int talkAfterwards = 0;
};
PREFAB("Prefab/Varek/GvgTournament/ColosseumDrellOpening", GvgTournamentOpeningView);

Routine GvgTournamentOpeningView::Play() {
  const auto guilds = co_await GvgTournamentApi::GetJoiningGuildDataList({eventId});
  if (!guilds) co_return OnClose();
  co_await DonwloadSoundData(BgmCueSheet);
  Fill(*guilds);
  PlayBgm();
  co_await Animate();
}

void GvgTournamentOpeningView::Fill(JoiningGuildDataListRes res) {
  // OnClose reads this through GetNavigatorTalkMstId, so it has to be set before the view closes.
  // After a failed fetch it is still 0, for no talk.
  talkAfterwards = res.navigatorTalkMstIdForGvgTournament;
  // The lowest priority number comes first, and guilds with equal numbers keep the order of the
  // answer. res is a copy, so sorting it leaves the caller's list alone.
  std::ranges::stable_sort(res.guildDataList, {}, &GvgTournamentJoiningGuildData::priority);
  auto guild = res.guildDataList.begin();
  titleText->GetObject().SetActive(true);
  for (const auto& team : teams) {
    // One iterator runs on through all the teams. With 10 guilds the first team takes eight, the
    // second two, and the other two teams are hidden. Guilds after the 32nd find no slot.
    team->GetObject().SetActive(guild != res.guildDataList.end());
    for (const auto& slot : team->guilds) {
      const bool isTaken = guild != res.guildDataList.end();
      slot->GetObject().SetActive(isTaken);
      if (!isTaken) continue;
      slot->guildNameText->SetText(WithoutEffect(guild->guildName));
      const auto flag = flagDict.find(guild->guildCountryCode);
      // A country code without an entry in flagDict hides the flag but keeps the guild's name.
      slot->guildFlag->GetObject().SetActive(flag != flagDict.end());
      if (flag != flagDict.end()) slot->guildFlag->SetSprite(flag->second);
      ++guild;
    }
  }
}

}  // namespace Varek::Controller::GvgTournament
