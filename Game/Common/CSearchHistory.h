#pragma once

#include <list>
#include <string>

/// The words that the player searched for last, newest first. A part of the controllers whose panels can be searched.
class CSearchHistory
{
public:
    /// Reads them from the device, once for each player.
    void initRecentSearchKeywords();
    /// Also writes them to the device.
    void addToRecentSearchList(const std::string& keyword);
    /// 0 is the newest. It must exist.
    const std::string& getRecentSearchKeyword(unsigned index) const;
    std::list<std::string>& getRecentSearchList() { return m_keywords; }
    const std::list<std::string>& getRecentSearchList() const { return m_keywords; }
    /// What is searched for now.
    std::string& getCurrSearchKey() { return m_currSearchKey; }
    void setCurrSearchKey(const std::string& key) { m_currSearchKey = key; }
    bool isEqualToCurrSearchKey(const std::string& keyword) const;

protected:
    std::string m_keyPrefix; ///< of the name under which the device keeps them; the owner sets it
    unsigned m_maxCount = 7;

private:
    /// Of the present player.
    std::string getKey() const;

    std::string m_loadedKey;
    std::list<std::string> m_keywords;
    std::string m_currSearchKey;
};
