#pragma once
#include "engine/ui/Text.h"
#include "game/view/guild/GuildRankType.h"

namespace Varek::View::GvgOutBattle {

// Another head for the lobby, whose counts are drawn of pictures.
class GvgTopHeaderParts : public Component {
 public:
  // Each refuses what can't be, with a line in the log.
  void SetGvgPointImageView(int win, int lose);
  void SetGvgRankCountValueText(int up, int down);
  void SetNextGvgTimeValueText(DateTime time);
  void SetGuildRankImageView(int rank);
  void GvgTopHeaderPartsView();  // as an example

 private:
  class DigitPair : public Component {
   public:
    void Show(int count);

   private:
    WIRED_LIST(SceneObject, tensImageList, 10);
    WIRED_LIST(SceneObject, onesImageList, 10);
  };

  WIRED(DigitPair, gvgWinPointImages);
  WIRED(DigitPair, gvgLosePointImages);
  WIRED(Text, gvgRankCountValueText);
  WIRED(Text, nextGvgTimeValueText);
  WIRED(Guild::GuildRankType, guildRankImageList);
};

}  // namespace Varek::View::GvgOutBattle
