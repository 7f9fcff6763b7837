/*
 * Gathers numbered records and packs them into two archives, the rules for all languages and the
 * texts for one. The rules are compressed and enciphered before they go into their archive, while
 * the texts stay readable JSON. Records are added first, texts may then be filled in, and pack()
 * writes what is there at that moment. The map keeps both documents in the order of the numbers,
 * whatever order the records came in.
 */
#include "Tools/ContentBuilder/Catalogue.h"

#include "Framework/Cryptor/XXTea.h"
#include "Tools/ContentBuilder/Packages.h"

#include <zlib.h>

#include <cstdint>
#include <cstdlib>
#include <memory>

namespace
{
constexpr int32_t cipherMark = 1111;
constexpr const char* language = "zh"; ///< the one that the game reads, as servers name it

// Writes the low byte first on any machine: 1111 is 0x457 and becomes 57 04 00 00.
std::string toBytes(int32_t number)
{
    std::string bytes;
    for (int shift = 0; shift < 32; shift += 8)
        bytes += static_cast<char>(static_cast<uint32_t>(number) >> shift & 0xff);
    return bytes;
}

/// The form in which rules travel: squeezed, with their length before them, and enciphered.
std::string encipher(const std::string& text)
{
    uLongf length = compressBound(text.size());
    std::string squeezed(length, '\0');
    compress2(reinterpret_cast<Bytef*>(squeezed.data()), &length, reinterpret_cast<const Bytef*>(text.data()),
              text.size(), Z_BEST_SPEED);
    // The buffer had the largest possible size, and compress2 has put the real one into length.
    squeezed.resize(length);
    // The length is that of the text before compression. It is enciphered along with the data,
    // whereas the mark stays in front, readable.
    const std::string plain = toBytes(static_cast<int32_t>(text.size())) + squeezed;
    size_t size = 0;
    // The result comes from C code and is released with free, not delete.
    const std::unique_ptr<unsigned char, decltype(&std::free)> bytes(
        xxtea_encrypt(plain.data(), plain.size(), CATALOGUE_KEY, &size), std::free);
    return toBytes(cipherMark) + std::string(reinterpret_cast<const char*>(bytes.get()), size);
}
}

void Catalogue::add(int id, Json record, Json texts, const Json& place)
{
    // If the number is taken, the first record stays, and its place goes into the message beside
    // that of the new one.
    const auto [added, isNew] = m_records.try_emplace(id, Record{std::move(record), std::move(texts), place.where()});
    if (!isNew)
        place.fail(std::to_string(id) + " is taken already in " + added->second.place);
}

void Catalogue::addText(int id, const std::string& key, const std::string& text)
{
    // The record must have been added before: at() throws for an unknown number.
    Record& record = m_records.at(id);
    // A key among the rules counts as well, so a text given there is not doubled.
    if (!record.rules.has(key) && !record.texts.has(key))
        record.texts.set(key, text);
}

const Json* Catalogue::find(int id) const
{
    const auto found = m_records.find(id);
    // The pointer stays valid while more records are added, since a std::map does not move its
    // entries.
    return found == m_records.end() ? nullptr : &found->second.rules;
}

Json Catalogue::getRules() const
{
    std::vector<Json::Member> records;
    for (const auto& [id, record] : m_records)
        records.emplace_back(std::to_string(id), record.rules);
    return Json::object(std::move(records));
}

void Catalogue::pack(Packages& packages) const
{
    std::vector<Json::Member> texts;
    for (const auto& [id, record] : m_records)
        texts.emplace_back(std::to_string(id), record.texts);
    // Both documents have the records under a single member, "data".
    const auto document = [](Json records) { return Json::object({{"data", std::move(records)}}).write(); };
    packages.addArchive("conf_data/i18n/common/" + m_name + "orig.zip", m_name + "orig.json",
                        encipher(document(getRules())));
    packages.addArchive("conf_data/i18n/" + std::string(language) + "/" + m_name + "lang.zip", m_name + "lang.json",
                        document(Json::object(std::move(texts))));
}
