#pragma once
#include <vector>

// What can be bet on in a guild event: a suit, or which three are ahead in which order. The digits are the suits.
namespace Varek::Config::Bookie {

enum class BookieBetType {
  None,
  Heart,
  Dia,
  Spade,
  Club,
  HeartDiaSpade = 123,
  HeartDiaClub,
  HeartSpadeDia = 132,
  HeartSpadeClub = 134,
  HeartClubDia = 142,
  HeartClubSpade,
  DiaHeartSpade = 213,
  DiaHeartClub,
  DiaSpadeHeart = 231,
  DiaSpadeClub = 234,
  DiaClubHeart = 241,
  DiaClubSpade = 243,
  SpadeHeartDia = 312,
  SpadeHeartClub = 314,
  SpadeDiaHeart = 321,
  SpadeDiaClub = 324,
  SpadeClubHeart = 341,
  SpadeClubDia,
  ClubHeartDia = 412,
  ClubHeartSpade,
  ClubDiaHeart = 421,
  ClubDiaSpade = 423,
  ClubSpadeHeart = 431,
  ClubSpadeDia
};
enum class BookieStatus { NoHold = 1, Bonus, Normal };
enum class BookieType { Normal, Early };
enum class BookieBetToday { None };
enum class BookieGameStatus { Lose, Win };
enum class BookieResultStatus { None, Lose, DefaultWin, SpecialWin };

constexpr int suitCount = 4, betListTotalCount = 28;

constexpr bool IsSingleIcon(int bookieNumber) { return bookieNumber >= 1 && bookieNumber <= suitCount; }
// In their order; digits that are no suit are left out.
std::vector<int> SuitsOf(int bookieNumber);
// The single suits, then the triples by their first suit. All 28 of them.
const std::vector<int>& AllBets();

}  // namespace Varek::Config::Bookie
