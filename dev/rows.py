"""The text files of content/, read alike wherever they were saved: without a byte order mark, and with plain line ends."""


def text_of(file):
    return file.read_text(encoding='utf-8-sig')


def rows_of(table):
    """The cells of each row below the one that names the columns; rows that begin with # are remarks."""
    rows = [row for row in text_of(table).splitlines() if row and not row.startswith('#')]
    return [row.split('\t') for row in rows[1:]]
