#pragma once
#include <optional>
#include <string>
#include <vector>

#include "app/Road.h"

// What a walk does without a hand: one thing after another, in the order of the command line.
struct WalkStep {
  enum class Kind { Tap, Wait, Until, Play };
  Kind kind{};
  std::string name;  // of the field to tap or the scene to wait for
  double seconds{};
  Road::Goal goal{};
};

struct Options {
  int width{}, height{};  // 0: 750 x 1334, or what the display has room for
  std::string scene = "Login";
  std::string deployment;           // empty: deployment/local.json beside the program
  std::string dataFolder;           // empty: that of the player
  std::string language;             // empty: that of the system
  std::string link;                 // that has started the game
  std::vector<std::string> clocks;  // what the sample world's clock is set ahead to, one after the other
  std::vector<std::string> cuts;    // paths of calls that fail once
  std::string shotFolder;           // empty: no pictures, unless there is no display
  std::string soundFile;            // empty: the sound card plays
  std::vector<WalkStep> walk;
  std::optional<double> seconds;
  bool playsAlone = false;  // on servers of its own, whatever runs on this machine
  bool isLogOn = false;
  bool isForDevelopers = false;

  // Says what is wrong, or prints the help, and ends the program.
  static Options Read(int count, char** arguments);
};
