/*
 * Searches gifts by name and keeps the player's recent search words. A search runs the typed text
 * and each gift's name through the same preprocessKeyWord, leaves the ids of the matches in
 * m_searchResults and then records the text as typed. The recent words lie in the user defaults as
 * one string, newest first, and are split anew on each request, so no second list has to be kept
 * in step.
 */
#include "Engine/Files/UserDefaults.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Goods/GiftBox/CGiftService.h"

#include <algorithm>

namespace
{
constexpr const char* recentWordsKey = "vkrRecentSeachWorld";
constexpr const char* endOfWord = "*@";
constexpr size_t maxRecentWords = 8;
}

void CGiftService::doSearch(const std::string& text)
{
    const std::string word = GameUtil::preprocessKeyWord(text);
    m_searchResults.clear();
    // A text that preprocesses to nothing is found at position 0 of any name, so it lists all
    // gifts that getGift finds.
    for (const std::string& id : m_lists[GIFT_TYPE_ALL])
        if (const StoreData* const gift = getGift(id);
            gift && GameUtil::preprocessKeyWord(gift->getName()).find(word) != std::string::npos)
            m_searchResults.push_back(std::to_string(gift->getId()));
    addSearchRecord(text);
    setSearching(true);
}

void CGiftService::updateSearchResult()
{
    std::erase_if(m_searchResults, [this](const std::string& id) { return getGiftItemCountById(id, false) == 0; });
}

std::vector<std::string> CGiftService::getRecentSearchWords()
{
    const std::string text = engine::UserDefaults::instance()->getString(recentWordsKey);
    std::vector<std::string> words;
    // Either character of endOfWord separates, and a run of them counts once: "ab*@cd*@" gives
    // "ab" from 0 to 2, then "cd" from 4 to 6.
    for (size_t begin = 0; (begin = text.find_first_not_of(endOfWord, begin)) != text.npos;)
    {
        const size_t end = std::min(text.find_first_of(endOfWord, begin), text.size());
        words.push_back(text.substr(begin, end - begin));
        begin = end;
    }
    return words;
}

bool CGiftService::isInRecentList(const std::string& word)
{
    const std::vector<std::string> words = getRecentSearchWords();
    return std::find(words.begin(), words.end(), word) != words.end();
}

int CGiftService::getRecentSeachWorldCount()
{
    return static_cast<int>(getRecentSearchWords().size());
}

void CGiftService::addSearchRecord(const std::string& text)
{
    std::string word = text;
    // A separator left inside the word would split it in two on the next read.
    std::erase_if(word, [](char letter) { return letter == endOfWord[0] || letter == endOfWord[1]; });
    // Keyboards add a blank to a word that they have suggested.
    word.erase(word.find_last_not_of(' ') + 1);
    // A known word keeps its old place, and one of blanks alone is empty by now, as npos + 1 is 0.
    std::vector<std::string> words = getRecentSearchWords();
    if (word.empty() || std::find(words.begin(), words.end(), word) != words.end())
        return;
    words.insert(words.begin(), word);
    // The oldest word drops off the end; min keeps a short list from being padded with empty
    // words.
    words.resize(std::min(words.size(), maxRecentWords));

    std::string stored;
    for (const std::string& each : words)
        stored += each + endOfWord;
    engine::UserDefaults::instance()->setString(recentWordsKey, stored);
    engine::UserDefaults::instance()->flush();
}
