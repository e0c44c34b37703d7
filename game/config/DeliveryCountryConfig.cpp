/*
 * Keeps the countries in tables by area and makes two flat lists from them, one for
 * DeliveryCountryConfig and one for DeliveryCountryFlagConfig. The small arrays hold the codes,
 * the Group tables put arrays in order and give each an area, and List unrolls a Group table into
 * pairs of area and country. Each list is built at the first request and kept until the process
 * ends. Names go another way: from a code or an area to the number of a text. The question about
 * the EU uses a table of its own, independent of the areas.
 */
#include "game/config/DeliveryCountryConfig.h"

#include <algorithm>
#include <span>

#include "game/global/language/LocalizationManager.h"

namespace Varek::Config {
namespace {

using enum CountryCode;

// The arrays from here to africa are the building blocks of both lists, so a country added to one
// of them, onlyFlags excepted, appears in both. It also needs a row in countryCodeToTlmDic, or its
// name is looked up under number 0. Their order is kept all the way to the caller, since nothing
// sorts later.
constexpr CountryCode northernAmerica[] = {BERMUDA, CANADA, UNITED_STATES};
// Runs through the Caribbean first, then from Belize to Panama, then South America from Argentina
// on; a new country belongs in its run. Having a name is not enough to be listed: NICARAGUA,
// BARBADOS, DOMINICA, GRENADA, GUYANA, SAINT_LUCIA and SURINAME have rows in countryCodeToTlmDic
// but stand in none of these arrays. DOMINICA and DOMINICAN_REPUBLIC are different codes, and only
// the second is here.
constexpr CountryCode latinAmerica[] = {ANTIGUA_AND_BARBUDA,
                                        ARUBA,
                                        BAHAMAS,
                                        VIRGIN_ISLANDS_BRITISH,
                                        CAYMAN_ISLANDS,
                                        CUBA,
                                        DOMINICAN_REPUBLIC,
                                        HAITI,
                                        JAMAICA,
                                        TRINIDAD_AND_TOBAGO,
                                        TURKS_AND_CAICOS_ISLANDS,
                                        BELIZE,
                                        COSTA_RICA,
                                        EL_SALVADOR,
                                        GUATEMALA,
                                        HONDURAS,
                                        MEXICO,
                                        PANAMA,
                                        ARGENTINA,
                                        BOLIVIA_PLURINATIONAL_STATE_OF,
                                        BRAZIL,
                                        CHILE,
                                        COLOMBIA,
                                        ECUADOR,
                                        PARAGUAY,
                                        PERU,
                                        URUGUAY,
                                        VENEZUELA_BOLIVARIAN_REPUBLIC_OF};
// Kept apart from restOfAsia although both get the area ASIA, because the flag list puts onlyFlags
// between the two. Merging them would move China and Japan to another place in that list.
constexpr CountryCode centralAsia[] = {KAZAKHSTAN, KYRGYZSTAN, TAJIKISTAN, TURKMENISTAN, UZBEKISTAN};
// Used by deliveryCountryFlags alone. This is the whole difference in content between the two
// lists: 138 countries for delivery, 140 for flags. Moving one of these codes to restOfAsia would
// make it a delivery country as well.
constexpr CountryCode onlyFlags[] = {CHINA, JAPAN};
// Begins with Korea and the southeast, goes on to the south from BANGLADESH, and ends with the
// west from ARMENIA. CYPRUS, GEORGIA and TURKEY therefore carry the area ASIA, not EUROPE.
// MONGOLIA, QATAR and VIET_NAM have names among the texts but are in neither list.
constexpr CountryCode restOfAsia[] = {KOREA_REPUBLIC_OF,
                                      CAMBODIA,
                                      INDONESIA,
                                      LAO_PEOPLE_S_DEMOCRATIC_REPUBLIC,
                                      MALAYSIA,
                                      MYANMAR,
                                      PHILIPPINES,
                                      SINGAPORE,
                                      THAILAND,
                                      BANGLADESH,
                                      INDIA,
                                      IRAN_ISLAMIC_REPUBLIC_OF,
                                      NEPAL,
                                      PAKISTAN,
                                      SRI_LANKA,
                                      ARMENIA,
                                      AZERBAIJAN,
                                      BAHRAIN,
                                      CYPRUS,
                                      GEORGIA,
                                      IRAQ,
                                      ISRAEL,
                                      JORDAN,
                                      KUWAIT,
                                      LEBANON,
                                      OMAN,
                                      TURKEY,
                                      UNITED_ARAB_EMIRATES,
                                      YEMEN};
// Four runs, each mostly alphabetical: the east from BELARUS, the north from DENMARK, the south
// from ALBANIA and the west from AUSTRIA. Being here says nothing about the EU: NORWAY,
// SWITZERLAND and UNITED_KINGDOM are in this array but not in EUCountries, and CYPRUS is the other
// way round.
constexpr CountryCode europe[] = {BELARUS,
                                  BULGARIA,
                                  CZECH_REPUBLIC,
                                  HUNGARY,
                                  POLAND,
                                  MOLDOVA_REPUBLIC_OF,
                                  ROMANIA,
                                  RUSSIAN_FEDERATION,
                                  SLOVAKIA,
                                  UKRAINE,
                                  DENMARK,
                                  ESTONIA,
                                  FINLAND,
                                  ICELAND,
                                  IRELAND,
                                  LATVIA,
                                  LITHUANIA,
                                  NORWAY,
                                  SWEDEN,
                                  UNITED_KINGDOM,
                                  ALBANIA,
                                  BOSNIA_AND_HERZEGOVINA,
                                  CROATIA,
                                  GREECE,
                                  ITALY,
                                  MALTA,
                                  MACEDONIA_THE_FORMER_YUGOSLAV_REPUBLIC_OF,
                                  PORTUGAL,
                                  SERBIA,
                                  SLOVENIA,
                                  SPAIN,
                                  AUSTRIA,
                                  FRANCE,
                                  GERMANY,
                                  LIECHTENSTEIN,
                                  LUXEMBOURG,
                                  NETHERLANDS,
                                  SWITZERLAND};
// Not alphabetical as a whole: Australia and New Zealand lead, and the island states follow in a
// run of their own.
constexpr CountryCode oceania[] = {AUSTRALIA, NEW_ZEALAND, FIJI, PAPUA_NEW_GUINEA, SOLOMON_ISLANDS};
// Five runs: the north from ALGERIA, the east from KENYA, the middle from ANGOLA, the south from
// BOTSWANA and the west from BENIN. NIGER and NIGERIA are neighbours here and easily confused;
// their texts are 51057 and 50801.
constexpr CountryCode africa[] = {ALGERIA,
                                  EGYPT,
                                  MOROCCO,
                                  SUDAN,
                                  TUNISIA,
                                  KENYA,
                                  MAURITIUS,
                                  MOZAMBIQUE,
                                  RWANDA,
                                  UGANDA,
                                  TANZANIA_UNITED_REPUBLIC_OF,
                                  ZAMBIA,
                                  ZIMBABWE,
                                  ANGOLA,
                                  CAMEROON,
                                  GABON,
                                  BOTSWANA,
                                  NAMIBIA,
                                  SOUTH_AFRICA,
                                  BENIN,
                                  BURKINA_FASO,
                                  CAPE_VERDE,
                                  C_TE_D_IVOIRE,
                                  GHANA,
                                  GUINEA_BISSAU,
                                  MALI,
                                  NIGER,
                                  NIGERIA,
                                  SENEGAL,
                                  TOGO};

// Ties an array of countries to the area they are shown under. The span only points to the array
// and copies nothing, so the array must outlive the Group; those above do, being constants at
// namespace scope. Several groups may carry the same area, as the Asian ones do.
struct Group {
  eCountryArea area;
  std::span<const CountryCode> countries;
};

// The order of the groups is the order of the finished list. Northern America takes places 0 to 2,
// Latin America 3 to 30, Asia 31 to 64, Europe 65 to 102, Oceania 103 to 107 and Africa 108 to
// 137. The two Asian groups stand side by side so that the countries of one area stay together; a
// caller that starts a new heading when the area changes would otherwise show Asia twice.
constexpr Group deliveryCountries[] = {
    {eCountryArea::NORTHERN_AMERICA, northernAmerica},
    {eCountryArea::LATIN_AMERICA_AND_THE_CARIBBEAN, latinAmerica},
    {eCountryArea::ASIA, centralAsia},
    {eCountryArea::ASIA, restOfAsia},
    {eCountryArea::EUROPE, europe},
    {eCountryArea::OCEANIA, oceania},
    {eCountryArea::AFRICA, africa},
};

// The same building blocks in another order, with Asia first and onlyFlags added. Central Asia
// takes places 0 to 4, China and Japan 5 and 6, and Korea opens the rest at 7. A place in this
// list is thus not the place of the same country in the delivery list: CANADA is number 37 here
// and number 1 there. Match the two by country code, not by index.
constexpr Group deliveryCountryFlags[] = {
    {eCountryArea::ASIA, centralAsia},
    {eCountryArea::ASIA, onlyFlags},
    {eCountryArea::ASIA, restOfAsia},
    {eCountryArea::NORTHERN_AMERICA, northernAmerica},
    {eCountryArea::LATIN_AMERICA_AND_THE_CARIBBEAN, latinAmerica},
    {eCountryArea::EUROPE, europe},
    {eCountryArea::OCEANIA, oceania},
    {eCountryArea::AFRICA, africa},
};

// Serves IsEU alone and has no part in the two lists, so a change of membership is made here and
// leaves the areas as they are. The order does not matter, because the table is only searched for
// a match. It has 27 entries.
constexpr CountryCode EUCountries[] = {BELGIUM,   BULGARIA,   CZECH_REPUBLIC, DENMARK,  GERMANY,     ESTONIA, IRELAND,
                                       GREECE,    SPAIN,      FRANCE,         CROATIA,  ITALY,       CYPRUS,  LATVIA,
                                       LITHUANIA, LUXEMBOURG, HUNGARY,        MALTA,    NETHERLANDS, AUSTRIA, POLAND,
                                       PORTUGAL,  ROMANIA,    SLOVENIA,       SLOVAKIA, FINLAND,     SWEDEN};

// The numbers of the countries' names among the texts.
constexpr std::pair<CountryCode, int> countryCodeToTlmDic[] = {{JAPAN, 90121},
                                                               {CHINA, 90122},
                                                               {KOREA_REPUBLIC_OF, 50714},
                                                               {UNITED_STATES, 50715},
                                                               {INDONESIA, 50716},
                                                               {BRAZIL, 50717},
                                                               {THAILAND, 50718},
                                                               {MEXICO, 50719},
                                                               {RUSSIAN_FEDERATION, 50720},
                                                               {INDIA, 50721},
                                                               {FRANCE, 50722},
                                                               {GERMANY, 50723},
                                                               {MALAYSIA, 50724},
                                                               {ARGENTINA, 50725},
                                                               {PHILIPPINES, 50726},
                                                               {CANADA, 50727},
                                                               {SPAIN, 50728},
                                                               {ITALY, 50729},
                                                               {TURKEY, 50730},
                                                               {CHILE, 50731},
                                                               {UKRAINE, 50732},
                                                               {SINGAPORE, 50733},
                                                               {PERU, 50734},
                                                               {EGYPT, 50735},
                                                               {POLAND, 50736},
                                                               {AUSTRALIA, 50737},
                                                               {ECUADOR, 50738},
                                                               {BELARUS, 50739},
                                                               {ROMANIA, 50740},
                                                               {BOLIVIA_PLURINATIONAL_STATE_OF, 50741},
                                                               {PORTUGAL, 50742},
                                                               {ALGERIA, 50743},
                                                               {HUNGARY, 50744},
                                                               {COSTA_RICA, 50745},
                                                               {DOMINICAN_REPUBLIC, 50746},
                                                               {VENEZUELA_BOLIVARIAN_REPUBLIC_OF, 50747},
                                                               {GUATEMALA, 50748},
                                                               {NETHERLANDS, 50749},
                                                               {KAZAKHSTAN, 50750},
                                                               {SWEDEN, 50751},
                                                               {CZECH_REPUBLIC, 50752},
                                                               {GREECE, 50753},
                                                               {PARAGUAY, 50754},
                                                               {PANAMA, 50755},
                                                               {HONDURAS, 50756},
                                                               {JORDAN, 50757},
                                                               {AUSTRIA, 50758},
                                                               {FINLAND, 50759},
                                                               {NICARAGUA, 50760},
                                                               {SOUTH_AFRICA, 50761},
                                                               {BULGARIA, 50762},
                                                               {LITHUANIA, 50763},
                                                               {COLOMBIA, 50764},
                                                               {ALBANIA, 50765},
                                                               {ANGOLA, 50766},
                                                               {ARMENIA, 50767},
                                                               {AZERBAIJAN, 50768},
                                                               {BAHAMAS, 50769},
                                                               {BAHRAIN, 50770},
                                                               {BARBADOS, 50771},
                                                               {BELIZE, 50772},
                                                               {BERMUDA, 50773},
                                                               {BOTSWANA, 50774},
                                                               {CAMBODIA, 50775},
                                                               {DOMINICA, 50776},
                                                               {CROATIA, 50777},
                                                               {CYPRUS, 50778},
                                                               {DENMARK, 50779},
                                                               {FIJI, 50780},
                                                               {ESTONIA, 50781},
                                                               {GRENADA, 50782},
                                                               {GUYANA, 50783},
                                                               {ICELAND, 50784},
                                                               {ISRAEL, 50785},
                                                               {IRELAND, 50786},
                                                               {JAMAICA, 50787},
                                                               {KENYA, 50788},
                                                               {KUWAIT, 50789},
                                                               {LEBANON, 50790},
                                                               {LATVIA, 50791},
                                                               {MACEDONIA_THE_FORMER_YUGOSLAV_REPUBLIC_OF, 50792},
                                                               {LUXEMBOURG, 50793},
                                                               {MALTA, 50794},
                                                               {MAURITIUS, 50795},
                                                               {MOLDOVA_REPUBLIC_OF, 50796},
                                                               {MONGOLIA, 50797},
                                                               {NAMIBIA, 50798},
                                                               {NEPAL, 50799},
                                                               {NEW_ZEALAND, 50800},
                                                               {NIGERIA, 50801},
                                                               {NORWAY, 50802},
                                                               {OMAN, 50803},
                                                               {PAKISTAN, 50804},
                                                               {SAINT_LUCIA, 50805},
                                                               {SLOVAKIA, 50806},
                                                               {SLOVENIA, 50807},
                                                               {SRI_LANKA, 50808},
                                                               {SURINAME, 50809},
                                                               {SWITZERLAND, 50810},
                                                               {TRINIDAD_AND_TOBAGO, 50811},
                                                               {TUNISIA, 50812},
                                                               {UGANDA, 50813},
                                                               {UNITED_ARAB_EMIRATES, 50814},
                                                               {UZBEKISTAN, 50815},
                                                               {UNITED_KINGDOM, 50816},
                                                               {VIRGIN_ISLANDS_BRITISH, 50817},
                                                               {YEMEN, 50818},
                                                               {ARUBA, 51028},
                                                               {ANTIGUA_AND_BARBUDA, 51029},
                                                               {IRAQ, 51030},
                                                               {IRAN_ISLAMIC_REPUBLIC_OF, 51031},
                                                               {URUGUAY, 51032},
                                                               {EL_SALVADOR, 51033},
                                                               {GHANA, 51035},
                                                               {CAPE_VERDE, 51036},
                                                               {QATAR, 51037},
                                                               {GABON, 51038},
                                                               {CAMEROON, 51039},
                                                               {GUINEA_BISSAU, 51040},
                                                               {CUBA, 51041},
                                                               {KYRGYZSTAN, 51042},
                                                               {GEORGIA, 51043},
                                                               {CAYMAN_ISLANDS, 51044},
                                                               {C_TE_D_IVOIRE, 51045},
                                                               {ZAMBIA, 51046},
                                                               {ZIMBABWE, 51047},
                                                               {SUDAN, 51048},
                                                               {SENEGAL, 51049},
                                                               {SERBIA, 51050},
                                                               {SOLOMON_ISLANDS, 51051},
                                                               {TURKS_AND_CAICOS_ISLANDS, 51052},
                                                               {TAJIKISTAN, 51053},
                                                               {TANZANIA_UNITED_REPUBLIC_OF, 51054},
                                                               {TOGO, 51055},
                                                               {TURKMENISTAN, 51056},
                                                               {NIGER, 51057},
                                                               {HAITI, 51058},
                                                               {PAPUA_NEW_GUINEA, 51059},
                                                               {BANGLADESH, 51060},
                                                               {BURKINA_FASO, 51061},
                                                               {VIET_NAM, 51062},
                                                               {BENIN, 51063},
                                                               {BOSNIA_AND_HERZEGOVINA, 51064},
                                                               {MALI, 51065},
                                                               {MYANMAR, 51066},
                                                               {MOZAMBIQUE, 51067},
                                                               {MOROCCO, 51068},
                                                               {LAO_PEOPLE_S_DEMOCRATIC_REPUBLIC, 51069},
                                                               {LIECHTENSTEIN, 51070},
                                                               {RWANDA, 51071}};

// Unrolls the groups into one list, group after group and country after country, with the group's
// area repeated on each entry. For the delivery table the first entries are BERMUDA, CANADA and
// UNITED_STATES with NORTHERN_AMERICA, then ANTIGUA_AND_BARBUDA with the Latin American area. A
// group without countries adds nothing, and a country named in two groups would appear twice, as
// nothing looks for duplicates.
std::vector<CountryData> List(std::span<const Group> groups) {
  std::vector<CountryData> list;
  for (const auto& [area, countries] : groups)
    for (const CountryCode country : countries) list.push_back({area, country});
  return list;
}

}  // namespace

// The list does not depend on the object or on the language: it holds codes only, and names are
// looked up separately. It can therefore be built once and shared by all instances.
const std::vector<CountryData>& DeliveryCountryConfig::DeliveryCountryDatas() const {
  // Built on the first call and never freed, so the reference stays good until the process ends,
  // even while other static objects are being destroyed. The parentheses matter: with a vector as
  // the only argument they make a vector of CountryData, not a vector that contains a vector.
  static const auto& list = *new std::vector(List(deliveryCountries));
  return list;
}

// Separate from the delivery list, with its own storage and its own order. Asking for one does not
// build the other.
const std::vector<CountryData>& DeliveryCountryFlagConfig::DeliveryCountryFlagDatas() const {
  static const auto& list = *new std::vector(List(deliveryCountryFlags));
  return list;
}

// Gives the number of the text that names an area, not the text itself; the caller still has to
// look it up in the player's language.
int TextKeyOf(eCountryArea area) {
  // One number for each area, in the order of the enum's values. An area added to the enum needs
  // its number at the matching place here, since nothing ties the two together at compile time.
  static constexpr int keys[] = {20147, 50892, 51097, 50900, 51098, 51099, 50902};
  // Shifted by one because the values start at -1: -1 gives 20147, 0 gives 50892 and 5 gives
  // 50902. There is no range check, so a value outside -1 to 5 would read beyond the table.
  return keys[static_cast<int>(area) + 1];
}

// Works for any code that has a row in the table, whether or not the country is in one of the
// lists. All the listed ones have a row.
std::string DeliveryCountryConfig::GetLocalizedCountryName(CountryCode country) {
  // Goes through the rows in order and compares their codes, so the table needs no sorting, and of
  // two rows for one country the first would count. The search ends at std::end of the table when
  // no row fits, which must be tested before entry is read.
  const auto* entry = std::ranges::find(countryCodeToTlmDic, country, &std::pair<CountryCode, int>::first);
  // JAPAN gives text 90121, while a country without a row, such as BELGIUM, is looked up under
  // number 0. The lookup happens on each call, and no name is kept here.
  return LocalizationManager::Localize(entry == std::end(countryCodeToTlmDic) ? 0 : entry->second);
}

// Answers for the country that LocalizationManager reports, not for one chosen from the lists or
// for the chosen language.
bool DeliveryCountryConfig::IsEU() {
  // The cast takes the reported number as a CountryCode, so both must use the same numbering. It
  // checks nothing, but a number that belongs to no country is harmless: it equals no entry, the
  // count is 0 and the answer is false.
  return std::ranges::count(EUCountries, static_cast<CountryCode>(LocalizationManager::CountryCode())) > 0;
}

}  // namespace Varek::Config
