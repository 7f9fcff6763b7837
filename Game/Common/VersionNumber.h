/*
 * Holds a version as a list of numbers and orders two of them. The operators all judge the sign of
 * one compare() call, so they cannot contradict each other.
 */
#pragma once

#include <string>
#include <vector>

/// A version such as 1.10.2. Missing parts count as 0.
class VersionNumber
{
public:
    // Leaves the list empty, so isValid() is false until init() has stored a number.
    VersionNumber() = default;
    explicit VersionNumber(const char* text) { init(text); }
    /// The caller owns it.
    static VersionNumber* create(const char* text) { return new VersionNumber(text); }

    bool init(const char* text);
    /// It has a number.
    bool isValid() const { return !m_parts.empty(); }

    bool operator>(const VersionNumber& other) const { return compare(other) > 0; }
    bool operator>=(const VersionNumber& other) const { return compare(other) >= 0; }
    bool operator==(const VersionNumber& other) const { return compare(other) == 0; }
    bool operator<(const VersionNumber& other) const { return compare(other) < 0; }
    bool operator<=(const VersionNumber& other) const { return compare(other) <= 0; }

private:
    // Negative, zero or positive, as this version is older, equal or newer.
    int compare(const VersionNumber& other) const;

    std::vector<int> m_parts;
};
