#pragma once

#include <cstdint>
#include <map>
#include <string>

/// Remembers texts for a short while, by their owner and key, and some of the player's own until the game ends.
class CStateRecorder
{
public:
    static CStateRecorder& instance();

    /// Restarts the lifetime of the owner's texts.
    void addRecord(const std::string& key, const std::string& value, const std::string& owner);
    /// Empty when there is none, or no longer.
    std::string getRecord(const std::string& key, const std::string& owner);
    void getRecord(const std::string& key, const std::string& owner, std::string& out);
    /// Forgets what is too old.
    void removeRecords();

    void addSelfRecord(const std::string& key, const std::string& value);
    std::string getSelfRecord(const std::string& key) const;
    void clearSelfRecord();

private:
    using Texts = std::map<std::string, std::string>;
    struct Record
    {
        int64_t writtenAt = 0; ///< seconds
        Texts texts;
    };
    static std::string textIn(const Texts& texts, const std::string& key);

    std::map<std::string, Record> m_owners;
    Texts m_selfRecords;
};
