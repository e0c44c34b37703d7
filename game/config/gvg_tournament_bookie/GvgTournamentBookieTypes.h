/*
 * Enumerates the stages, targets and outcomes of bets on the tournament; BookieStatus and
 * TargetType count from 1, the others from 0.
 */
#pragma once

namespace Varek::Config::GvgTournamentBookie {

enum class BookieStatus { NoHold = 1, Normal, First, Second, Third };
enum class TargetType { Group = 1, Guild };
enum class BookieResultStatus { None, Lose, DefaultWin, SpecialWin };
enum class BookieHistoryDisplayType { FirstRound, AfterFirstRound };
enum class TopStatusDetail { Before, Open, Close, After };

}  // namespace Varek::Config::GvgTournamentBookie
