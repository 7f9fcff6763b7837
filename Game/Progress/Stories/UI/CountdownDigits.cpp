/*
 * Shows a remaining time as eight separate digits, each in a label at the centre of a node that a
 * layout provides. setPlaces collects those nodes by consecutive tags and has to run before show,
 * which splits the time into digits and writes one into each node. A label is made on the first
 * show and reused afterwards.
 */
#include "Game/Progress/Stories/UI/CountdownDigits.h"

#include "Engine/Text/Label.h"
#include "Game/UI/Text/CFontManager.h"

#include <iterator>
#include <string>

void CountdownDigits::setPlaces(engine::Node* holder, int firstTag)
{
    constexpr int digits = 8;
    // Dropping the old places first means that a null holder leaves none, and show then does
    // nothing.
    m_places.clear();
    for (int i = 0; holder && i < digits; ++i)
        if (engine::Node* const place = holder->childByTag(firstTag + i))
            m_places.emplace_back(place);
}

void CountdownDigits::show(const RemainTime& time)
{
    constexpr int labelTag = 9527;
    // Tens by division, units by remainder: 7 hours give 0 and 7, 45 minutes give 4 and 5. From
    // 100 days on, the first place gets more than one character: 123 days give 12 and 3.
    const int values[] = {time.days / 10,    time.days % 10,    time.hours / 10,   time.hours % 10,
                          time.minutes / 10, time.minutes % 10, time.seconds / 10, time.seconds % 10};
    // setPlaces skips a tag that it can't find, so with fewer places m_places[i] would no longer
    // belong to values[i].
    if (m_places.size() != std::size(values))
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    for (size_t i = 0; i < std::size(values); ++i)
    {
        engine::Node& place = *m_places[i];
        auto* label = dynamic_cast<engine::Label*>(place.childByTag(labelTag));
        // The tag finds the label of an earlier call, so a new digit replaces the old text instead
        // of covering it.
        if (!label)
        {
            label = engine::Label::create("", font.fontFile, static_cast<float>(font.size));
            label->setColor(font.color);
            label->setPosition(0.5f * place.getContentSize().width, 0.5f * place.getContentSize().height);
            place.addChild(label, 0, labelTag);
        }
        label->setString(std::to_string(values[i]));
    }
}
