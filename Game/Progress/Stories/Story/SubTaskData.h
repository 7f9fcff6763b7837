#pragma once

#include "Framework/DataBase.h"

/// One thing to do within a story.
class SubTaskData : public DataBase
{
public:
    using DataBase::DataBase;

    int getStoryId() const { return getIntValue("story_id"); }
    void setStoryId(int id) { setIntValue("story_id", id); }
    /// Its index within the story, from 1.
    int getId() const { return getIntValue("task_id"); }
    void setId(int id) { setIntValue("task_id", id); }
    /// The names of the game events that it counts.
    const char* getAction() const { return getStringValue("action"); }
    void setAction(const char* action) { setStringValue("action", action); }
    /// "action" counts events, "collect" reads what the player has.
    const char* getCategory() const { return getStringValue("category"); }
    void setCategory(const char* category) { setStringValue("category", category); }
    const char* getType() const { return getStringValue("type"); }
    void setType(const char* type) { setStringValue("type", type); }
    /// Coins that the player must have are a price: new land takes them.
    int getTotal() const;
    void setTotal(int total) { setIntValue("total", total); }
    /// The item id, or whatever else an event must match.
    const char* getFilter() const { return getStringValue("filter"); }
    void setFilter(const char* filter) { setStringValue("filter", filter); }
    const char* getProperties() const { return getStringValue("properties"); }
    /// The premium currency that skips it.
    int getSpendRp() const;
    void setSpendRp(int price) { setIntValue("spend_rp", price); }
    /// Skipping costs the whole price, however much is done.
    bool isUseAllRp() const { return getBoolValue("use_all_rp"); }
    const char* getIconUrl() const { return getStringValue("icon_url"); }
    void setIconUrl(const char* url) { setStringValue("icon_url", url); }
    /// With amounts and names filled in.
    const char* getText();
    void setText(const char* text) { setStringValue("text", text); }

    // Which buttons help with it

    int getShopping() const { return getIntValue("shopping"); }
    void setShopping(int shopping) { setIntValue("shopping", shopping); }
    int getGoGiftBox() const { return getIntValue("gogiftbox"); }
    void setGoGiftBox(int go) { setIntValue("gogiftbox", go); }
    /// The guide that shows how, 0 for none.
    int getShowMe() const { return getIntValue("show_me"); }
    void setShowMe(int guide) { setIntValue("show_me", guide); }
};
