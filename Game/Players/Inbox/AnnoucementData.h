/*
 * Carries three plain strings from whoever fills them to the announcement table. A cell reads them
 * once, in its init, so a later change shows only in cells that are made after it.
 */
#pragma once

#include "Engine/Base/Object.h"

#include <string>

/// One announcement: its title, its date and its page.
class AnnoucementData : public engine::Object
{
public:
    static AnnoucementData* create();

    virtual const std::string& getTitle() const { return m_title; }
    virtual void setTitle(const std::string& title) { m_title = title; }
    virtual const std::string& getTime() const { return m_time; }
    virtual void setTime(const std::string& time) { m_time = time; }
    virtual const std::string& getUrl() const { return m_url; }
    virtual void setUrl(const std::string& url) { m_url = url; }

private:
    std::string m_title;
    std::string m_time;
    std::string m_url;
};
