/*
 * Turns lines of notes into sound files. read() only stores each name with its notes and their
 * place; write() renders them, so an unknown instrument or a bad note comes to light there,
 * reported with the place that read() kept. Rendering goes from play(), which asks an instrument
 * function for the samples of each note, to toWave(), which puts the header before the samples.
 */
#include "Tools/ContentBuilder/Sounds.h"

#include "Tools/ContentBuilder/FileTools.h"
#include "Tools/ContentBuilder/Json.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <numbers>
#include <sstream>
#include <vector>

namespace
{
constexpr int samplesASecond = 22050;
constexpr double loudness = 0.35; ///< soft, since some sounds come often
constexpr double pi = std::numbers::pi;

/// How loud a sound is at a moment, from -1 to 1. `phase` counts the waves so far.
using Instrument = double (*)(double phase, double seconds, double length, uint32_t random);

// An envelope against clicks: it rises from 0 over the first 4 ms and falls back over the last 10
// ms. In a note of 200 ms it is 0.5 at 2 ms and again at 195 ms.
double fade(double seconds, double length)
{
    return std::min({1.0, seconds / 0.004, (length - seconds) / 0.01});
}

double pluck(double phase, double seconds, double length, uint32_t)
{
    const double tone = std::sin(2 * pi * phase) + 0.3 * std::sin(4 * pi * phase);
    return tone * std::exp(-9 * seconds) * fade(seconds, length);
}

// The overtone at 2.76 times the pitch is no whole multiple of it, which gives the metallic ring;
// it dies away faster than the base tone.
double bell(double phase, double seconds, double length, uint32_t)
{
    const double tone = std::sin(2 * pi * phase) + 0.4 * std::sin(2 * pi * 2.76 * phase) * std::exp(-6 * seconds);
    return 0.8 * tone * std::exp(-4 * seconds) * fade(seconds, length);
}

/// A voice that swells and trembles, for animals.
double voice(double phase, double seconds, double length, uint32_t)
{
    const double wave = phase + 0.25 * std::sin(2 * pi * 6 * seconds);
    const double tone = std::sin(2 * pi * wave) + 0.5 * std::sin(4 * pi * wave) + 0.3 * std::sin(6 * pi * wave);
    return 0.6 * tone * std::sin(pi * seconds / length);
}

double flute(double phase, double seconds, double length, uint32_t)
{
    return 0.7 * std::sin(2 * pi * phase) * std::sin(pi * std::min(1.0, seconds / length));
}

/// Water, wind, earth: the pitch doesn't matter.
double rustle(double, double seconds, double length, uint32_t random)
{
    // Maps the whole range of `random` to -1 to 1: 0 gives -1, and 4294967295 gives 1.
    return 0.5 * (random / 4294967295.0 * 2 - 1) * std::sin(pi * seconds / length);
}

constexpr struct
{
    const char* name;
    Instrument play;
} instruments[] = {{"pluck", pluck}, {"bell", bell}, {"voice", voice}, {"flute", flute}, {"rustle", rustle}};

/// "C4", "F#5": waves a second. 0 for "-", a rest.
double readPitch(const std::string& note)
{
    constexpr int steps[] = {9, 11, 0, 2, 4, 5, 7}; // from A
    constexpr int referenceOctave = 4;
    if (note == "-")
        return 0;
    const bool isSharp = note.size() == 3 && note[1] == '#';
    if (note.size() < 2 || note[0] < 'A' || note[0] > 'G' || (note.size() > 2 && !isSharp) || note.back() < '0' ||
        note.back() > '9')
        throw ContentProblem("\"" + note + "\" is no note such as C4 or F#5");
    // Half tones from A, as octaves begin at C. F#5 is 5 - 9 + 1 = -3 steps, then an octave up:
    // 440 * 2^(-0.25 + 1), about 740.
    const int step = steps[note[0] - 'A'] - steps[0] + (isSharp ? 1 : 0);
    return 440 * std::exp2(step / 12.0 + (note.back() - '0' - referenceOctave));
}

std::vector<int16_t> play(const std::string& notes)
{
    std::istringstream words(notes);
    std::string name;
    words >> name;
    const auto instrument = std::find_if(std::begin(instruments), std::end(instruments),
                                         [&](const auto& each) { return each.name == name; });
    if (instrument == std::end(instruments))
        throw ContentProblem("there is no instrument \"" + name + "\"");

    std::vector<int16_t> samples;
    // Each sound starts from the same number, so the same notes give the same bytes.
    uint32_t random = 1;
    for (std::string word; words >> word;)
    {
        const size_t slash = word.find('/');
        // Without a slash, or without a number after it, the length is 0 and is refused below.
        // "C4/200" gives 0.2 seconds, thus 4410 samples.
        const double length = slash == word.npos ? 0 : std::atoi(word.c_str() + slash + 1) / 1000.0;
        if (length <= 0)
            throw ContentProblem("\"" + word + "\" is no note with its length such as C4/200");
        const double pitch = readPitch(word.substr(0, slash));
        for (int i = 0; i < length * samplesASecond; ++i)
        {
            const double seconds = double(i) / samplesASecond;
            random = random * 1664525 + 1013904223;
            const double level = pitch > 0 ? instrument->play(pitch * seconds, seconds, length, random) : 0;
            // Clamped first, since a value beyond the range of int16_t has no defined conversion.
            samples.push_back(static_cast<int16_t>(std::clamp(loudness * level, -1.0, 1.0) * INT16_MAX));
        }
    }
    return samples;
}

/// The plainest form that sounds are kept in, which players know by its content.
std::string toWave(const std::vector<int16_t>& samples)
{
    std::string bytes;
    const auto add = [&](uint32_t number, int size)
    {
        // Lowest byte first, as the format demands, whatever the machine's own order.
        for (int i = 0; i < size; ++i)
            bytes += static_cast<char>(number >> 8 * i & 0xff);
    };
    const auto dataSize = static_cast<uint32_t>(2 * samples.size());
    bytes = "RIFF";
    // Counts what follows the first 8 bytes: the other 36 of the header, and the samples. 4410
    // samples make 8820 bytes, so this is 8856.
    add(36 + dataSize, 4);
    bytes += "WAVEfmt ";
    add(16, 4);
    add(1, 2); // plain samples
    add(1, 2); // one channel
    add(samplesASecond, 4);
    // Bytes a second, then the bytes and the bits of a sample.
    add(2 * samplesASecond, 4);
    add(2, 2);
    add(16, 2);
    bytes += "data";
    add(dataSize, 4);
    for (const int16_t sample : samples)
        add(static_cast<uint16_t>(sample), 2);
    return bytes;
}
}

void Sounds::read(const std::filesystem::path& list)
{
    std::istringstream lines(readFile(list));
    std::string line;
    for (int number = 1; std::getline(lines, line); ++number)
    {
        const std::string place = list.string() + ":" + std::to_string(number);
        const size_t equals = line.find('=');
        if (line.empty() || line[0] == '#')
            continue;
        if (equals == line.npos)
            throw ContentProblem(place + ": a line looks like \"names = notes\"");
        std::istringstream names(line.substr(0, equals));
        for (std::string name; names >> name;)
        {
            // The notes keep the blank after "=", which play() skips as it reads words.
            // try_emplace leaves an earlier sound as it was, so the message can name its place.
            const auto [sound, isNew] = m_sounds.try_emplace(name, Sound{line.substr(equals + 1), place});
            if (!isNew)
                throw ContentProblem(place + ": " + name + " is given already in " + sound->second.place);
        }
    }
}

void Sounds::write(const std::filesystem::path& app) const
{
    std::map<std::string, std::string> played; ///< by their notes
    for (const auto& [name, sound] : m_sounds)
    {
        // An empty string marks notes that aren't rendered yet; a finished one has at least its
        // header, even without any notes.
        std::string& bytes = played[sound.notes];
        try
        {
            if (bytes.empty())
                bytes = toWave(play(sound.notes));
        }
        catch (const ContentProblem& problem)
        {
            throw ContentProblem(sound.place + ": " + problem.what());
        }
        writeFile(app / "music" / name, bytes);
    }
}
