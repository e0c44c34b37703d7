#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::ShootingGacha {

// How many points the player's guild has won in an event, as a gauge up to the most that counts. Who is in no guild
// sees an empty one.
//
//   guildSharePtView->Init(info.isJoinGuild, info.specialtyPoint, info.maxSpecialtyPoint);
class GuildSharePtView : public Component {
 public:
  static constexpr float sharePtBarHeightSize = 26, sharePtBarWidhtSize = 470;

  void Init(bool isJoin, int sharePt, int shareTotalPt);
  void SetIsJoinGuildView(bool isJoin);
  void SetGuildSharePtView(int sharePt, int shareTotalPt);
  // With words of the screen's own. Most of 0 points are a full gauge.
  void SetGuildSharePtView(const std::string& text, int sharePt, int shareTotalPt);

 private:
  WIRED(Image, notJoinGuildBar);
  WIRED(Image, sharePtFrameImage);
  WIRED(Image, notJoinSharePtFrameImage);
  WIRED(Image, sharePtImage);
  WIRED(Image, sharePtIMaxmage);
  WIRED(Text, sharePtText);
};

}  // namespace Varek::View::ShootingGacha

namespace Varek {
using View::ShootingGacha::GuildSharePtView;
}  // namespace Varek
