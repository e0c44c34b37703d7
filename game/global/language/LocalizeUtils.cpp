/*
 * Helps with texts whose wording depends on language or time. ReplacePostfixString settles Korean
 * particles by the sound that ends the word before them, using LastLetter to find it and
 * HasLastElement to judge it. The date methods take the player's language and Japan's clock into
 * account, and GetDecompressString unpacks a text from an archive.
 */
#include "game/global/language/LocalizeUtils.h"

#include <algorithm>

#include "common/util/DateUtil.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/data/Zip.h"
#include "framework/config/Deployment.h"
#include "framework/http/util/ServerTime.h"
#include "game/global/language/LocalizationManager.h"

namespace Quarn {

namespace {

struct Particle {
  std::u16string_view written, afterConsonant, afterVowel;
};
constexpr Particle Particles[] = {
    {u"이/가", u"이", u"가"},
    {u"은/는", u"은", u"는"},
    {u"과/와", u"과", u"와"},
    {u"을/를", u"을", u"를"},
    {u"으로/로", u"으로", u"로"},
    {u"이랑/랑", u"이랑", u"랑"},
    // As texts write them, which also reads well where nobody chooses.
    {u"이(가)", u"이", u"가"},
    {u"은(는)", u"은", u"는"},
    {u"을(를)", u"을", u"를"},
    {u"(으)로", u"으로", u"로"},
};

// Of the word that ends there, without tags and what stands in brackets behind it.
char16_t LastLetter(std::u16string_view text) {
  while (!text.empty()) {
    const char16_t last = text.back();
    if (last == u')' || last == u'>') {
      // For a word such as "책(2)" this cuts from the opening bracket on and leaves "책"; a closing
      // bracket without a partner is dropped alone.
      const size_t open = text.rfind(last == u')' ? u'(' : u'<');
      text = text.substr(0, open == text.npos ? text.size() - 1 : open);
    } else if (last == u' ' || last == u'\n' || last == u'」') {
      text.remove_suffix(1);
    } else {
      return last;
    }
  }
  return 0;
}

// 으로 is for consonants other than ㄹ: 책으로, but 서울로 and 1로.
bool EndsInRieul(char16_t character) {
  // Hangul syllables come in runs of 28, one for each final consonant or none; remainder 8 is ㄹ,
  // as in 울.
  if (character >= u'가' && character <= u'힣') return (character - u'가') % 28 == 8;
  return character != 0 && std::u16string_view(u"lrLR178").find(character) != std::u16string_view::npos;
}

bool Holds(std::string_view text, bool (*isWanted)(char32_t)) {
  return std::ranges::any_of(ToCodePoints(text), isWanted);
}

}  // namespace

bool LocalizeUtils::HasLastElement(char32_t character) {
  if (character >= U'가' && character <= U'힣') return (character - U'가') % 28 != 0;
  // Digits count by their Korean reading: 3 is 삼 and ends in a consonant, 2 is 이 and doesn't.
  return character != 0 && std::u32string_view(U"lmnrLMNR013678").find(character) != std::u32string_view::npos;
}

std::string LocalizeUtils::ReplacePostfixString(std::string_view text) {
  if (text.find_first_of("/(") == text.npos) return std::string(text);
  std::u16string result = ToUtf16(text);
  for (const Particle& particle : Particles) {
    // Every replacement shortens the text, so the loop ends. A form at the very start has no word
    // before it to judge by.
    for (size_t at; (at = result.find(particle.written)) != result.npos && at != 0;) {
      const char16_t last = LastLetter(std::u16string_view(result).substr(0, at));
      const bool isException = particle.afterVowel == u"로" && EndsInRieul(last);
      result.replace(at, particle.written.size(),
                     HasLastElement(last) && !isException ? particle.afterConsonant : particle.afterVowel);
    }
  }
  return FromUtf16(result);
}

bool LocalizeUtils::IsJapanese(std::string_view text) {
  return Holds(text, [](char32_t character) {
    return (character >= 0x4E00 && character <= 0x9FFF) || (character >= 0x3040 && character <= 0x30FC);
  });
}

bool LocalizeUtils::IsEnglish(std::string_view text) {
  // The range check must come first, since isalpha is undefined for values beyond unsigned char.
  return Holds(text, [](char32_t character) { return character < 0x80 && std::isalpha(static_cast<int>(character)); });
}

std::string LocalizeUtils::WriteDay(DateTime time, std::string_view pattern) {
  const bool isMonthFirst = DateUtil::GetDateFormat(LocalizationManager::Language()) == DateUtil::DateFormat;
  // The two-digit form must go first: "M/d" also matches inside "MM/dd" and would turn it into
  // "Md/Md".
  return time.ToString(isMonthFirst ? std::string(pattern) : Replace(Replace(pattern, "MM/dd", "dd/MM"), "M/d", "d/M"));
}

std::string LocalizeUtils::CheckAndReplaceRemainTime(std::string_view description, DateTime endTime, bool make2Red) {
  constexpr int ResetHour = 5;
  std::string text(description);
  if (text.find("{1}") != text.npos) {
    const DateTime inJapan = ServerTime::JstNow();
    // At 04:59 in Japan the next reset is today at 5, from 05:00 on it is tomorrow at 5. It takes
    // the place of the endTime passed in.
    const DateTime reset = inJapan.Date() + TimeSpan(inJapan.Hour() >= ResetHour ? 1 : 0, ResetHour, 0, 0);
    endTime = ServerTime::GetConvertTimeFromJst(reset);
    text = Replace(text, "{1}", "{0}");
  }
  if (text.find("{0}") == text.npos) return text;
  return Format(text, DateUtil::CreateDaysLeftText(endTime, make2Red, "#B42F00"));
}

std::string LocalizeUtils::GetDecompressString(std::string_view source, const std::string& fileName) {
  constexpr size_t LargestText = 32 << 20;
  constexpr std::string_view ByteOrderMark = "\xEF\xBB\xBF";
  std::string text =
      ReadZipEntry(source, fileName, Deployment::Current().archivePassword, LargestText).value_or(std::string());
  // The mark would otherwise stand as an invisible character before the text's first one.
  if (text.starts_with(ByteOrderMark)) text.erase(0, ByteOrderMark.size());
  return text;
}

}  // namespace Quarn
