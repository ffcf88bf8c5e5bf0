// Where the game keeps files: a folder of its own. A write leaves either the old file or the new one, whatever happens
// in between. Names are plain relative paths ("Quorvin/save.dat"); one that would leave the folder is refused.
#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <string_view>

class save_area {
public:
    save_area();
    ~save_area();
    void open(std::string folder);                       // made when it is claimed, or with the first file
    bool claim();                                        // for this program alone; false: another one has it
    const std::string& folder() const { return root; }

    bool exists(std::string_view name) const;
    std::optional<std::string> read(std::string_view name) const;   // all its bytes; what is there and can't be read is told in the log
    bool write(std::string_view name, std::string_view bytes);      // false: said why in the log, the old file stands
    void keep_old(std::string_view name);                // the next write leaves what is there beside it, as NAME.old
    bool remove(std::string_view name);

    // Without holding up the frame. `done` is called between two frames, in the order of the requests. What is on its way
    // can be read at once; the other calls above wait for it, so that everything happens in the order asked for.
    void write_later(std::string_view name, std::string bytes, std::function<void(bool)> done = {});
    void run_frame();                                    // tells of what is done
    void finish();                                       // waits until all is written; run_frame() still tells of it

private:
    class clerk;
    std::string path(std::string_view name) const;       // "" when refused
    void release();
    std::string root;
    int claimed = -1;                                    // the open folder
    std::set<std::string> keeps_old;
    std::unique_ptr<clerk> background;
};

extern save_area saves;
