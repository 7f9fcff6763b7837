/*
 * Keeps the recent search words as one text on the device, joined by underscores, under a key made
 * of the owner's prefix and the player's display id. Adding a word loads that player's list first,
 * so the words of another player are never mixed in.
 */
#include "Game/Common/CSearchHistory.h"

#include "Engine/Files/UserDefaults.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"

#include <algorithm>
#include <iterator>

namespace
{
constexpr char separator = '_';
}

std::string CSearchHistory::getKey() const
{
    return m_keyPrefix + GlobalData::instance()->getPlayerData()->getDisplayId();
}

void CSearchHistory::initRecentSearchKeywords()
{
    const std::string key = getKey();
    // The key changes with the player, so a new player causes a fresh read and the same one
    // doesn't.
    if (key == m_loadedKey)
        return;
    m_loadedKey = key;
    m_keywords.clear();

    const std::string text = engine::UserDefaults::instance()->getString(key.c_str());
    size_t begin = 0;
    while (begin < text.size())
    {
        size_t end = text.find(separator, begin);
        // Two in a row were typed by the player.
        if (end == begin || end == text.npos)
            end = text.size();
        m_keywords.push_back(text.substr(begin, end - begin));
        // Steps over the separator: "a_b" gives "a", then "b". At the end of the text this passes
        // the size and ends the loop.
        begin = end + 1;
    }
}

void CSearchHistory::addToRecentSearchList(const std::string& keyword)
{
    if (keyword.empty())
        return;
    initRecentSearchKeywords();
    std::string word = keyword;
    // A separator inside a word would split it at the next read, so "red_hat" is kept as "red
    // hat".
    std::replace(word.begin(), word.end(), separator, ' ');
    // A word searched for again moves to the front instead of standing there twice. With 7 words
    // kept, a new eighth one pushes out the oldest.
    m_keywords.remove(word);
    m_keywords.push_front(word);
    if (m_keywords.size() > m_maxCount)
        m_keywords.pop_back();

    std::string text;
    for (const std::string& entry : m_keywords)
        text += (text.empty() ? "" : std::string(1, separator)) + entry;
    engine::UserDefaults::instance()->setString(getKey().c_str(), text);
}

const std::string& CSearchHistory::getRecentSearchKeyword(unsigned index) const
{
    return *std::next(m_keywords.begin(), index);
}

bool CSearchHistory::isEqualToCurrSearchKey(const std::string& keyword) const
{
    // Only the argument is preprocessed, so the current key must have been set in that form to
    // match.
    return GameUtil::preprocessKeyWord(keyword) == m_currSearchKey;
}
