#pragma once

#include <cstdint>
#include <memory>
#include <ostream>
#include <string>
#include <vector>

/// A look into a JSON document. What isn't there is an empty value, which has no members either.
class Json
{
public:
    Json() = default;
    /// Throws std::runtime_error when the text is no JSON.
    static Json parse(const std::string& text);

    Json operator[](const char* member) const;
    Json operator[](int index) const;
    size_t size() const;                    ///< of members or elements
    std::vector<std::string> names() const; ///< of an object's members

    explicit operator bool() const { return m_value != nullptr; }
    /// A text without its quotes; anything else as JSON.
    std::string text() const;
    int64_t number() const; ///< of a text, too; 0 when it is none

    /// Numbers stand for their texts and the other way round, as servers take them.
    friend bool operator==(const Json& value, const std::string& text) { return value && value.text() == text; }
    friend bool operator==(const Json& value, const char* text) { return value == std::string(text); }
    friend bool operator==(const Json& value, int64_t number) { return value == std::to_string(number); }
    friend bool operator==(const Json& value, int number) { return value == int64_t{number}; }
    friend void PrintTo(const Json& value, std::ostream* out) { *out << (value ? value.text() : "nothing"); }

private:
    std::shared_ptr<const void> m_document;
    const void* m_value = nullptr; ///< in the document
};
