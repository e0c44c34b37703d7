#pragma once
#include "engine/motion/Particles.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

// The lines of a bracket, which light up as a guild goes on.
namespace Varek::View::GvgTournament {

// From where the guild comes its light grows over the line's whole height. The corner joins it to the next line.
class GvgTournamentBranchLine : public Component {
 public:
  void Light(float brightness);  // without any length yet
  bool Grow(float length);       // false when it is whole
  void Fill();
  void Reset();

 private:
  void SetLength(float length);

  WIRED(Image, fillImage);
  WIRED(Image, cornor);
};

using BranchList = std::vector<Ref<GvgTournamentBranchLine>>;

// The way of one guild, round by round.
class GvgTournamentTableBranchView : public Component {
 public:
  void SetBranchAlpha(float value) { branchAlpha = value; }  // 1: the guild is still in the running

  // The lines of all rounds that the guild has won. The first ends when they are drawn.
  virtual Routine ExecuteBranchAnimation(int currentClassNo);
  virtual void ShowBranchWithoutAnimation(int currentClassNo);
  virtual void ResetBranch();

  Routine BranchAnimation(BranchList branchList);
  void ShowBranchWithoutAnimation(const BranchList& branchList);
  void ResetBranch(const BranchList& branchList);

 protected:
  struct Round {
    int classNo;
    const BranchList& lines;
  };
  virtual std::vector<Round> Rounds() const = 0;

 private:
  float branchAlpha = 1;
};

// From a group's winner to the cup, which burns for the champion.
class GvgTournamentMainTableBranchView : public GvgTournamentTableBranchView {
 public:
  Routine ExecuteBranchAnimation(int currentClassNo) override;
  void ShowBranchWithoutAnimation(int currentClassNo) override;
  void ResetBranch() override;

 private:
  std::vector<Round> Rounds() const override { return {{4, class4BranchList}, {5, class5BranchList}}; }

  WIRED_LIST(GvgTournamentBranchLine, class4BranchList, 2);
  WIRED_LIST(GvgTournamentBranchLine, class5BranchList, 1);
  WIRED(Particles, burnAnime);
  WIRED(Particles, explosionAnime);
};

// From a place in the group to its middle.
class GvgTournamentSubTableBranchView : public GvgTournamentTableBranchView {
  std::vector<Round> Rounds() const override {
    return {{1, class1BranchList}, {2, class2BranchList}, {3, class3BranchList}};
  }

  WIRED_LIST(GvgTournamentBranchLine, class1BranchList, 2);
  WIRED_LIST(GvgTournamentBranchLine, class2BranchList, 2);
  WIRED_LIST(GvgTournamentBranchLine, class3BranchList, 1);
};

}  // namespace Varek::View::GvgTournament
