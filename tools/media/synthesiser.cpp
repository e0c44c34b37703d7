// Plays a list of notes from the standard input and writes them as Ogg Vorbis to the standard output. tools/scores.py
// makes such lists:
//
//   LENGTH ENDING ROOM LOUDNESS CHANNELS                   seconds; loop, ring or fade; reverberation; in dB, as heard
//   INSTRUMENT START LENGTH FREQUENCY GLIDE_TO GAIN PAN    a line a note
#include <vorbis/vorbisenc.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <iostream>
#include <map>
#include <numbers>
#include <random>
#include <string>
#include <vector>

namespace {

// Renders each note as a sum of sines plus filtered noise and mixes it into two channels held in
// memory. Reverberation comes next, then the ending cuts, folds or fades the channels, and only
// then is loudness measured and set, so that it is measured on what will really be heard. Encoding
// comes last, so a score that is refused leaves the standard output empty. Both channels keep the
// same length throughout, as several steps take the first one's size for both.
constexpr int rate = 32000;
constexpr double turn = 2 * std::numbers::pi;
using Samples = std::vector<float>;
using Channels = std::array<Samples, 2>;

size_t Frames(double seconds) { return static_cast<size_t>(std::lround(seconds * rate)); }

struct Partial {
  double ratio, gain, decay;  // the decay by e a second
};

// The table below fills these by position, so a new field belongs at the end or every row has to
// change.
struct Instrument {
  double attack, release;  // seconds; an attack below 0 swells and ebbs over the whole note
  std::vector<Partial> partials;
  double vibrato = 0;
  double noise = 0, noiseDecay = 0, noiseWidth = 1;  // a band of noise around the note
  std::vector<double> formants;                      // a vowel's resonances
};

// Higher harmonics start weaker and die sooner. With a slope of 1.3 and a decay of 2.6, the second
// starts at 2^-1.3 = 0.41 and decays by 4.16.
std::vector<Partial> Harmonics(int count, double slope, double decay) {
  std::vector<Partial> partials;
  for (double n = 1; n <= count; n++) partials.push_back({n, std::pow(n, -slope), decay * (1 + 0.6 * (n - 1))});
  return partials;
}

// Several players are never quite in tune with each other.
std::vector<Partial> Ensemble(std::vector<Partial> partials) {
  constexpr double apart = 0.0023;
  // The size is taken before the list grows, or the copies would be copied in turn without end. At
  // 440 Hz the copies lie about 1 Hz to either side, which is heard as a slow beating.
  for (size_t i = 0, alone = partials.size(); i < alone; i++) {
    partials.push_back({partials[i].ratio * (1 + apart), partials[i].gain * 0.7, partials[i].decay});
    partials.push_back({partials[i].ratio * (1 - apart), partials[i].gain * 0.7, partials[i].decay});
  }
  return partials;
}

Instrument Vowel(std::vector<double> formants) { return {0.03, 0.07, Harmonics(18, 0.7, 0), 0.012, 0, 0, 1, formants}; }

const std::map<std::string, Instrument> instruments = {
    {"pluck", {0.003, 0.5, Harmonics(9, 1.3, 2.6)}},
    {"bass", {0.008, 0.15, Harmonics(6, 1.4, 1.4)}},
    {"bow", {0.09, 0.22, Harmonics(10, 1.35, 0), 0.005, 0.03}},
    {"strings", {0.45, 0.7, Ensemble(Harmonics(7, 1.6, 0)), 0.003}},
    {"horn", {0.03, 0.12, Harmonics(9, 1.05, 0.25), 0.002}},
    {"flute", {0.05, 0.15, Harmonics(6, 2.1, 0), 0.006, 0.08}},
    {"bell", {0.002, 1.1, {{1, 1, 2.4}, {2, 0.35, 3.5}, {2.76, 0.3, 5}, {4.07, 0.14, 8}, {5.4, 0.1, 11}}}},
    {"metal", {0.001, 0.3, {{1, 1, 11}, {1.47, 0.8, 13}, {2.09, 0.7, 15}, {2.56, 0.5, 19}, {3.9, 0.4, 24}}}},
    {"wood", {0.001, 0.06, {{1, 1, 48}, {2.9, 0.4, 90}}, 0, 0.4, 140}},
    {"drum", {0.002, 0.2, {{1, 1, 9}, {1.6, 0.3, 18}}, 0, 0.5, 40}},
    {"noise", {0.001, 0.08, {}, 0, 1.6, 20, 1.3}},
    {"rumble", {0.004, 0.5, {}, 0, 4, 3.5, 1.2}},
    {"wind", {-1, 0.02, {}, 0, 1.5, 0, 0.45}},
    {"ah", Vowel({850, 1250, 2800})},
    {"eh", Vowel({560, 2100, 2900})},
    {"oh", Vowel({480, 850, 2800})},
    {"oo", Vowel({350, 800, 2600})},
};

struct Note {
  std::string instrument;
  double start, length, frequency, glideTo, gain, pan;
};

// After the note's length the square of what is left of the release fades it: with a release of
// 0.5, a quarter of a second past the end gives 0.5 * 0.5 = 0.25. Time must not pass length +
// release, where the square would rise again; Play makes no more samples than that. A note shorter
// than its attack goes on rising while it is released.
double Envelope(const Instrument& instrument, double time, double length) {
  if (instrument.attack < 0) return std::pow(std::sin(std::numbers::pi * std::min(time / length, 1.)), 2);
  const double left = 1 - std::max(time - length, 0.) / instrument.release;
  return std::min(time / instrument.attack, 1.) * left * left;
}

// A frequency 130 Hz from a formant gets half of that formant's gain. The 0.04 keeps what lies
// between formants faintly audible; without formants nothing is changed.
double Resonance(const std::vector<double>& formants, double frequency) {
  double gain = formants.empty() ? 1 : 0.04;
  for (const double formant : formants) gain += 1 / (1 + std::pow((frequency - formant) / 130, 2));
  return gain;
}

Samples Play(const Note& note, std::minstd_rand& random) {
  // Throws for an unknown name, so main looks the name up first.
  const Instrument& instrument = instruments.at(note.instrument);
  Samples samples(Frames(note.length + instrument.release));
  std::vector<Partial> partials;
  // Partials that would reach 14400 Hz at either end of the glide are left out, as anything above
  // half the rate would fold back as a false tone. At 3000 Hz a fifth harmonic, 15000 Hz, is
  // dropped. From here on decay is a factor for each sample, no longer a rate.
  for (const auto& [ratio, gain, decay] : instrument.partials)
    if (ratio * std::max(note.frequency, note.glideTo) < rate * 0.45)
      partials.push_back(
          {ratio, gain * Resonance(instrument.formants, ratio * note.frequency), std::exp(-decay / rate)});
  double phase = 0, low = 0, band = 0;
  for (size_t i = 0; i < samples.size(); i++) {
    const double time = static_cast<double>(i) / rate;
    // Glides by equal ratios, as pitch is heard: from 220 to 440 Hz it is at 311 Hz halfway. The
    // release stays at the final frequency.
    const double frequency = note.frequency * std::pow(note.glideTo / note.frequency, std::min(time / note.length, 1.));
    // The phase, in turns, is summed up step by step, since multiplying time by a changing
    // frequency would make it jump. The vibrato takes a third of a second to reach its full depth.
    phase += frequency / rate * (1 + instrument.vibrato * std::min(time * 3, 1.) * std::sin(turn * 5.3 * time));
    double sample = 0;
    for (Partial& partial : partials) {
      // Only the fraction of a turn goes into the sine, so the float keeps its precision however
      // long the note is.
      const double at = phase * partial.ratio;
      sample += (partial.gain *= partial.decay) * std::sin(static_cast<float>(turn * (at - std::floor(at))));
    }
    if (instrument.noise > 0) {
      // The tuning is capped because this filter feeds back on itself and grows without bound if
      // its steps get too large. From about 4580 Hz up the band therefore stays where it is.
      const double white = 2. * random() / std::minstd_rand::max() - 1, tuning = std::min(turn * frequency / rate, 0.9);
      low += tuning * band;
      band += tuning * (white - low - instrument.noiseWidth * band);
      sample += band * instrument.noise * std::exp(-instrument.noiseDecay * time);
    }
    samples[i] = static_cast<float>(sample * note.gain * Envelope(instrument, time, note.length));
  }
  return samples;
}

// Echoes side by side that grow duller with each turn, then two that only smear them.
void Reverberate(Samples& samples, float room, size_t spread) {
  // The echoes are gathered apart from the dry sound, so a room of 0 leaves the samples as they
  // were. Nothing is added past their end: the caller has to leave space for the ring.
  Samples wet(samples.size());
  for (const size_t delay : {809, 937, 1031, 1129, 1237, 1361}) {
    // A ring buffer: a slot holds what was put there one whole line ago, so it must be read before
    // it is overwritten. The spread gives the two channels different delays, which makes the room
    // sound wide.
    Samples line(delay + spread);
    float dull = 0;
    for (size_t i = 0; i < samples.size(); i++) {
      float& slot = line[i % line.size()];
      wet[i] += slot;
      // Each pass loses some of its high tones here and comes back at 0.82 of its strength; at 1
      // or more the echoes would never die away.
      dull += 0.6f * (slot - dull);
      slot = samples[i] + 0.82f * dull;
    }
  }
  for (const size_t delay : {401, 163}) {
    Samples line(delay + spread);
    for (size_t i = 0; i < wet.size(); i++) {
      float& slot = line[i % line.size()];
      const float entering = wet[i] + 0.5f * slot;
      wet[i] = slot - 0.5f * entering;
      slot = entering;
    }
  }
  for (size_t i = 0; i < samples.size(); i++) samples[i] += wet[i] * room / 4;
}

float PeakOf(const Channels& channels) {
  // Not 0, so that Level can divide by the peak of a silent piece.
  float peak = 1e-6f;
  for (const Samples& samples : channels)
    for (const float sample : samples) peak = std::max(peak, std::abs(sample));
  return peak;
}

// Ears hear little of the deepest tones and more of the high ones (ITU-R BS.1770).
Samples AsHeard(const Samples& samples) {
  struct Filter {
    double b0, b1, b2, a1, a2;
  };
  // These coefficients hold for this sampling rate only and must be worked out anew if it changes.
  constexpr Filter shelf{1.51118, -2.46489, 1.04163, -1.53904, 0.62697}, depths{1, -2, 1, -1.98509, 0.98514};
  Samples heard = samples;
  for (const Filter& filter : {shelf, depths}) {
    double first = 0, second = 0;
    for (float& sample : heard) {
      const double in = sample, out = filter.b0 * in + first;
      // Uses the second value of the previous sample, so it has to come before the next line.
      first = filter.b1 * in - filter.a1 * out + second;
      second = filter.b2 * in - filter.a2 * out;
      sample = static_cast<float>(out);
    }
  }
  return heard;
}

// In dB: of a piece of music as a whole, of anything else in its loudest moment.
double LoudnessOf(const Channels& channels, bool isMusic) {
  const size_t moment = isMusic ? channels[0].size() : Frames(0.4);
  // The difference of two sums gives the energy of any stretch without adding it up again.
  std::vector<double> sums(channels[0].size() + 1);  // of the energy up to each sample
  for (const Samples& samples : channels) {
    const Samples heard = AsHeard(samples);
    double sum = 0;
    for (size_t i = 0; i < heard.size(); i++) {
      sum += heard[i] * heard[i];
      sums[i + 1] += sum;
    }
  }
  double loudest = 1e-9;
  // Near the beginning the stretch is shorter but is still divided by the full moment: a sound of
  // 0.1 seconds counts 6 dB less than the same sound held for 0.4. For music only the last sum
  // spans the whole piece, and it is the largest, as sums never fall.
  for (size_t i = 1; i < sums.size(); i++) loudest = std::max(loudest, sums[i] - sums[i - std::min(i, moment)]);
  return 10 * std::log10(loudest / static_cast<double>(moment)) - 0.691;
}

// What would be too loud for a sample is pressed together, as on tape.
void Level(Channels& channels, double gain) {
  constexpr double free = 0.7, most = 0.95;
  // The wanted loudness may therefore not be reached when a piece has high peaks.
  gain = std::min(gain, 1.5 / PeakOf(channels));  // more would be heard as distortion
  for (Samples& samples : channels)
    for (float& sample : samples) {
      // Up to 0.7 nothing changes; above, the curve goes on at the same slope and bends towards
      // 0.95. A size of 0.95 becomes 0.7 + 0.25 * tanh(1) = 0.89.
      const double size = std::abs(sample * gain), above = std::max(size - free, 0.) / (most - free);
      sample = static_cast<float>(std::copysign(std::min(size, free) + (most - free) * std::tanh(above), sample));
    }
}

// What rings on beyond a loop's end is heard at its beginning, so there is no seam.
void Fold(Samples& samples, size_t length) {
  // The remainder lets a ring longer than the loop wrap round several times.
  for (size_t i = length; i < samples.size(); i++) samples[i % length] += samples[i];
  samples.resize(length);
}

void FadeOut(Samples& samples, size_t length, size_t fade) {
  samples.resize(length);
  // Counts back from the end, so the very last sample becomes 0 and the sound stops without a
  // click.
  for (size_t i = 0; i < std::min(fade, length); i++) samples[length - 1 - i] *= static_cast<float>(i) / fade;
}

void End(Channels& channels, const std::string& ending, size_t length) {
  // About 50 dB below the peak. It is taken before either channel is changed, so both are cut at
  // the same place.
  const float silence = PeakOf(channels) / 300;
  size_t heard = channels[0].size();
  while (heard > 1 && std::abs(channels[0][heard - 1]) < silence) heard--;
  for (Samples& samples : channels) {
    if (ending == "loop") Fold(samples, length);
    if (ending == "fade") FadeOut(samples, length, Frames(0.8));
    if (ending == "ring") FadeOut(samples, heard, Frames(0.02));
  }
}

void Encode(const Channels& channels, int count) {
  constexpr int serialNumber = 1, piece = 1024;
  vorbis_info info;
  vorbis_info_init(&info);
  vorbis_encode_init_vbr(&info, count, rate, count > 1 ? 0 : 0.1f);  // music is most of a first login
  vorbis_dsp_state state;
  vorbis_analysis_init(&state, &info);
  vorbis_block block;
  vorbis_block_init(&state, &block);
  vorbis_comment comment;
  vorbis_comment_init(&comment);
  ogg_stream_state stream;
  ogg_stream_init(&stream, serialNumber);
  // Takes either ogg_stream_pageout, which waits until a page is full, or ogg_stream_flush, which
  // also gives out a part-filled one. A page points into the stream's own memory, so it is written
  // before the next is taken.
  const auto writePages = [&stream](auto take) {
    for (ogg_page page; take(&stream, &page);) {
      std::cout.write(reinterpret_cast<char*>(page.header), page.header_len);
      std::cout.write(reinterpret_cast<char*>(page.body), page.body_len);
    }
  };

  ogg_packet headers[3];
  vorbis_analysis_headerout(&state, &comment, &headers[0], &headers[1], &headers[2]);
  for (ogg_packet& header : headers) ogg_stream_packetin(&stream, &header);
  // Flushed so that the sound begins on a page of its own, as Vorbis in Ogg demands.
  writePages(ogg_stream_flush);
  // The last round has 0 frames on purpose: that tells the encoder that the stream ends. 2500
  // samples go in as 1024, 1024, 452 and 0.
  for (size_t at = 0, frames = 1; frames > 0; at += frames) {
    frames = std::min<size_t>(piece, channels[0].size() - at);
    float** buffer = vorbis_analysis_buffer(&state, piece);
    for (int channel = 0; channel < count; channel++)
      for (size_t i = 0; i < frames; i++) buffer[channel][i] = channels[channel][at + i];
    vorbis_analysis_wrote(&state, static_cast<int>(frames));
    while (vorbis_analysis_blockout(&state, &block) == 1) {
      vorbis_analysis(&block, nullptr);
      vorbis_bitrate_addblock(&block);
      for (ogg_packet packet; vorbis_bitrate_flushpacket(&state, &packet);) ogg_stream_packetin(&stream, &packet);
      writePages(ogg_stream_pageout);
    }
  }
  writePages(ogg_stream_flush);
}

}  // namespace

int main() {
  // Space beyond the length for releases and echoes, which End then folds, fades or trims. What
  // would ring even longer is dropped.
  constexpr double longestRing = 3;
  double length;
  std::string ending;
  double loudness;
  float room;
  int count;
  if (!(std::cin >> length >> ending >> room >> loudness >> count)) {
    std::cerr << "There is no score.";
    return 1;
  }

  Channels channels{Samples(Frames(length + longestRing)), Samples(Frames(length + longestRing))};
  // Always starts from the same seed, so the same score gives the same noise; all notes share it,
  // so no two repeat each other's.
  std::minstd_rand random;
  for (Note note; std::cin >> note.instrument >> note.start >> note.length >> note.frequency >> note.glideTo >>
                  note.gain >> note.pan;) {
    if (!instruments.contains(note.instrument)) {
      std::cerr << "There is no instrument " << note.instrument;
      return 1;
    }
    const Samples samples = Play(note, random);
    for (size_t i = 0, at = Frames(note.start); i < samples.size() && at < channels[0].size(); i++, at++) {
      // A pan of 0 leaves both sides at full gain, -1 gives the left double and the right nothing.
      channels[0][at] += samples[i] * static_cast<float>(1 - note.pan);
      channels[1][at] += samples[i] * static_cast<float>(1 + note.pan);
    }
  }
  // Before End, so that a loop's echoes are folded into its beginning too.
  Reverberate(channels[0], room, 0);
  Reverberate(channels[1], room, 23);
  End(channels, ending, Frames(length));
  // The gap in dB becomes a factor: wanted -16 and measured -22 gives 10^(6 / 20), about 2.
  Level(channels, std::pow(10, (loudness - LoudnessOf(channels, ending != "ring")) / 20));
  Encode(channels, count);
}
