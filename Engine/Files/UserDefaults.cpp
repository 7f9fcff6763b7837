/*
 * Keeps keyed texts in a pugixml document, with a map of deciphered copies beside it for quick
 * reading. Getters and setters go through the one Store, whose open() loads the file at first use
 * and again when the writable folder changes. Setters alter node and map together and only mark
 * the change; flush() writes the document out. Numbers and truths are stored as text and converted
 * when asked for. One mutex guards all of it and must be held around open() and find().
 */
#include "Engine/Files/UserDefaults.h"

#include "Engine/Base/Values.h"
#include "Engine/Files/Base64.h"
#include "Engine/Files/Files.h"
#include "Engine/Platform/Log.h"

#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <limits>
#include <mutex>
#include <optional>
#include <pugixml.hpp>
#include <sstream>
#include <unordered_map>

namespace engine
{
namespace
{
constexpr const char* fileName = "UserDefaults.xml";
constexpr const char* valueName = "value";
constexpr const char* keyName = "key";

// The whole text must be one finite number: "12" and "1e3" count, while "12px", "inf" and an empty
// text give nothing.
std::optional<double> numberIn(const std::string& text)
{
    char* end = nullptr;
    const double number = std::strtod(text.c_str(), &end);
    const bool isNumber = !text.empty() && !*end && std::isfinite(number);
    return isNumber ? std::optional(number) : std::nullopt;
}
}

struct UserDefaults::Store
{
    struct Value
    {
        // Points into the document, so it is void once the document is reset or the element
        // removed. readValues() has to follow both.
        pugi::xml_node node;
        std::string text; ///< deciphered
    };

    /// Recursive, as work on the document may read values.
    std::recursive_mutex mutex;
    // Empty until the first open(), which therefore loads.
    std::string path;
    pugi::xml_document document;
    std::unordered_map<std::string, Value> values;
    // The document holds something that the file may lack.
    bool changed = false;
    Cipher encrypt = nullptr;
    Cipher decrypt = nullptr;

    pugi::xml_node root() { return document.document_element(); }

    /// The store belongs to a writable folder: it is read again when the host has named another one.
    void open()
    {
        const std::string current = Files::getWritablePath() + fileName;
        if (path == current)
            return;
        path = current;
        // Changes that weren't flushed to the former folder go with the old document.
        changed = false;
        load();
        readValues();
    }

    void load()
    {
        document.reset();
        std::string bytes;
        // Keeps a value of nothing but spaces, and leaves line ends as they were stored.
        const unsigned options = pugi::parse_escapes | pugi::parse_cdata | pugi::parse_ws_pcdata_single;
        if (Files::read(path, bytes) && document.load_buffer(bytes.data(), bytes.size(), options))
            return;
        if (Files::exists(path))
        {
            // Moved out of the way, since the next flush would write the new, empty document over
            // it.
            const std::string aside = path + ".broken";
            std::rename(path.c_str(), aside.c_str());
            logLine(LogLevel::Error, "defaults", "unreadable, kept as %s", aside.c_str());
        }
        // A failed parse can leave part of a tree, which would stand before the new root.
        document.reset();
        document.append_child("defaults");
    }

    void readValues()
    {
        values.clear();
        // When a key occurs twice, the last element wins, for reading and for later changes.
        for (const pugi::xml_node node : root().children(valueName))
            values[node.attribute(keyName).value()] = {node, decipher(node.text().get())};
    }

    // Gives the stored text itself when no cipher is set, when it isn't Base64 or when the cipher
    // declines.
    std::string decipher(const std::string& stored) const
    {
        std::string bytes;
        std::string plain;
        const bool isEnciphered = decrypt && decodeBase64(stored, bytes) && decrypt(bytes, plain);
        return isEnciphered ? plain : stored;
    }

    std::string encipher(const std::string& plain) const
    {
        std::string bytes;
        // Enciphered bytes may be ones that XML can't hold, hence Base64.
        return encrypt && encrypt(plain, bytes) ? encodeBase64(bytes) : plain;
    }

    // The result points into the map, so use or copy it before the mutex is let go.
    const std::string* find(const char* key)
    {
        open();
        const auto found = values.find(key ? key : "");
        return found == values.end() ? nullptr : &found->second.text;
    }

    void set(const char* key, const std::string& text)
    {
        if (!key)
            return;
        const std::lock_guard lock(mutex);
        open();
        Value& value = values[key];
        const std::string stored = encipher(text);
        // Compares the stored form, not the plain one: setting an old plain value again after a
        // cipher was set rewrites it enciphered.
        if (value.node && value.node.text().get() == stored)
            return;
        if (!value.node)
        {
            value.node = root().append_child(valueName);
            value.node.append_attribute(keyName) = key;
        }
        value.text = text;
        value.node.text() = stored.c_str();
        changed = true;
    }

    double number(const char* key, double fallback)
    {
        const std::lock_guard lock(mutex);
        const std::string* const text = find(key);
        return text ? numberIn(*text).value_or(fallback) : fallback;
    }
};

UserDefaults::UserDefaults() : m_store(new Store) {}

UserDefaults* UserDefaults::instance()
{
    static auto* const shared = new UserDefaults;
    return shared;
}

bool UserDefaults::getBool(const char* key, bool fallback)
{
    const std::lock_guard lock(m_store->mutex);
    const std::string* const text = m_store->find(key);
    return text ? String(*text).toBool() : fallback;
}

int UserDefaults::getInt(const char* key, int fallback)
{
    // A value that was set as a fraction counts without it.
    const double number = std::trunc(m_store->number(key, fallback));
    // Converting a double outside the range of int is undefined, so 3000000000 gives the fallback.
    const bool fits = number >= std::numeric_limits<int>::min() && number <= std::numeric_limits<int>::max();
    return fits ? static_cast<int>(number) : fallback;
}

float UserDefaults::getFloat(const char* key, float fallback)
{
    return static_cast<float>(m_store->number(key, fallback));
}

double UserDefaults::getDouble(const char* key, double fallback)
{
    return m_store->number(key, fallback);
}

std::string UserDefaults::getString(const char* key, const std::string& fallback)
{
    const std::lock_guard lock(m_store->mutex);
    const std::string* const text = m_store->find(key);
    return text ? *text : fallback;
}

void UserDefaults::setBool(const char* key, bool value)
{
    m_store->set(key, value ? "1" : "0");
}

void UserDefaults::setInt(const char* key, int value)
{
    m_store->set(key, std::to_string(value));
}

void UserDefaults::setFloat(const char* key, float value)
{
    m_store->set(key, toText(value));
}

void UserDefaults::setDouble(const char* key, double value)
{
    m_store->set(key, toText(value));
}

void UserDefaults::setString(const char* key, const std::string& value)
{
    m_store->set(key, value);
}

void UserDefaults::flush()
{
    const std::lock_guard lock(m_store->mutex);
    m_store->open();
    if (!m_store->changed)
        return;
    std::ostringstream text;
    m_store->document.save(text, "\t");
    // Stays marked when the write fails, so that the next flush tries again.
    m_store->changed = !Files::replace(m_store->path, text.view());
}

void UserDefaults::setCipher(Cipher encrypt, Cipher decrypt)
{
    const std::lock_guard lock(m_store->mutex);
    m_store->open();
    m_store->encrypt = encrypt;
    m_store->decrypt = decrypt;
    // The nodes hold the stored form, so the copies made with the former cipher are made anew. The
    // document itself stays as it is until values are set.
    m_store->readValues();
}

void UserDefaults::withDocument(const std::function<void(pugi::xml_node root)>& work)
{
    const std::lock_guard lock(m_store->mutex);
    m_store->open();
    work(m_store->root());
    // The work may have changed or removed elements that the map still points to. What it did
    // isn't known, so the document counts as changed in any case.
    m_store->readValues();
    m_store->changed = true;
}
}
