#pragma once

#include "Framework/DataBase.h"

/// One thing to do within a story.
class SubTaskData : public DataBase
{
public:
    using DataBase::DataBase;

    int getStoryId() const;
    void setStoryId(int id);
    /// Its index within the story, from 1.
    int getId() const;
    void setId(int id);
    /// The names of the game events that it counts.
    const char* getAction() const;
    void setAction(const char* action);
    /// "action" counts events, "collect" reads what the player has.
    const char* getCategory() const;
    void setCategory(const char* category);
    const char* getType() const;
    void setType(const char* type);
    int getTotal() const;
    void setTotal(int total);
    /// The item id, or whatever else an event must match.
    const char* getFilter() const;
    void setFilter(const char* filter);
    const char* getProperties() const;
    /// The premium currency that skips it.
    int getSpendRp() const;
    void setSpendRp(int price);
    /// Skipping costs the whole price, however much is done.
    bool isUseAllRp() const;
    const char* getIconUrl() const;
    void setIconUrl(const char* url);
    /// With amounts and names filled in.
    const char* getText();
    void setText(const char* text);

    // Which buttons help with it

    int getShopping() const;
    void setShopping(int shopping);
    int getGoGiftBox() const;
    void setGoGiftBox(int go);
    /// The guide that shows how, 0 for none.
    int getShowMe() const;
    void setShowMe(int guide);
};
