#pragma once
#include "standin/World.h"

// A new player's way from the legal documents to the end of the first battle. Each step is taken once, in this order;
// what comes out of its turn is refused and changes nothing.
namespace Standin {

ENUM(FirstRunStep, None, Documents, Draw, Name, Character, Cleaning, Battle, Over = 100)

// Of world.config. It counts at the moment at which a new player comes.
struct FirstRunSettings {
  bool newPlayersHavePlayedIt{};
  RECORD(FirstRunSettings, newPlayersHavePlayedIt)
};

// Over for a player who is past it, whatever they have played.
FirstRunStep FirstRunStepOf(Player& player);
Engine::DateTime FirstRunEndOf(Player& player);
void RequireFirstRunStep(Player& player, FirstRunStep step);
// Leads on from that step, which has to be the player's.
void CompleteFirstRunStep(Player& player, FirstRunStep step);
// Whoever has agreed to the present version of the legal documents is asked again once there is a newer one.
void AgreeToLegalDocuments(Player& player);
// For a test or a guest.
void SkipFirstRun(Player& player, FirstRunStep to = FirstRunStep::Over);

}  // namespace Standin
