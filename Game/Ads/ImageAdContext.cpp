/*
 * Puts the picture ad settings back to their defaults, so that nothing from an earlier
 * configuration survives: no ad available, one showing a day, no start level and empty addresses.
 */
#include "Game/Ads/ImageAdContext.h"

void ImageAdContext::reset()
{
    m_type = AdTypeImage;
    m_isAvailable = false;
    // Assigned from right to left, so both fields become 10.
    m_showDuration = m_minShowInterval = 10;
    m_startLevel = 0;
    m_maxShowTimesPerDay = 1;
    m_paidUserLimit = PaidUserLimitNone;
    // The list holds pointers on purpose. A braced list of the strings themselves would copy them,
    // and clearing the copies would leave the members full. A new text member has to be added here
    // to be reset.
    for (std::string* const text : {&m_imageUrl, &m_imageFile, &m_linkUrl, &m_viewTrackUrl, &m_clickTrackUrl})
        text->clear();
}
