#pragma once
#include "engine/motion/Particles.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::VozTournament {

// The lines of a bracket. From each guild's place one leads inwards and meets that of the neighbour; so they go on
// until one is left of each column, and from where these two meet it is one line to the crown. Those of winners light
// up.
class VozMypageTournamentMainTableBranchView : public Component {
 public:
  using Places = std::vector<Vector2>;

  // Where the lines begin, downwards; none of them is lit yet.
  void DrawTracks(const Places& left, const Places& right);

  // A guild's line to the place of the next round.
  Routine ExecuteBranchAnimation(size_t entry);
  // With branchAlpha it steps back behind the champion's.
  void ShowBranchWithoutAnimation(size_t entry, bool branchAlpha = false);
  // The champion's line goes on to the crown, which lights up.
  Routine ExecuteBranchFinalAnimation();
  Routine ShowBranchFinal();

  void SetBaseBranchColor(bool isDefaultColor);

 private:
  struct Branch {
    Places way;
    std::vector<Ref<Image>> lines;  // none until it is lit
  };

  Vector2 DrawColumn(Places ends);
  void AddTracks(const Places& way);
  Routine PlayBranchEffect(Vector2 place);
  Routine BranchAnimation(Branch& branch);
  void Light(Branch& branch);
  void ShowCrown(Particles& effect, double fadeTime);

  WIRED(CanvasGroup, tracks);
  WIRED(CanvasGroup, lights);
  WIRED_TEMPLATE(Image, trackPrefab);
  WIRED_TEMPLATE(Image, lightPrefab);
  WIRED(Particles, auraAnime);
  WIRED(Image, crownImage);
  WIRED(Image, hightlightCrownImage);
  WIRED(Particles, explosionAnime);
  WIRED_TEMPLATE(Particles, branchEffect);
  AUTHORED(Color, branchColor, 0.75f, 0.67f, 0.61f, 1);
  AUTHORED(float, branchEffDelaye, 1.5f);  // up to the burst
  AUTHORED(float, branchDelaye, 1.5f);     // from there to the line

  std::vector<Branch> branchList;  // by guild
  Branch finishBranch;
};

}  // namespace Varek::View::VozTournament
