"""Reads and writes the stand-in's sample tables, in the format that standin/MasterData.h describes."""
import json, pathlib

FOLDER = pathlib.Path(__file__).resolve().parent.parent / 'standin/data/tables'


def table_files():
    return sorted(FOLDER.rglob('*.json'))


def read_tables(files=None):
    """The rows of each table by its name."""
    tables = {}
    for path in files or table_files():
        for name, table in json.loads(path.read_text(encoding='utf-8')).items():
            if isinstance(table, list):
                table = {'rows': table}
            columns = table.get('columns')
            rows = [dict(zip(columns, row)) if isinstance(row, list) else row for row in table['rows']]
            each = table.get('each', {})
            tables.setdefault(name, []).extend(row | {key: each[key] for key in each if key not in row} for row in rows)
    return tables


def write_tables(path, tables):
    """Another program that reads the tables at this moment finds the old file or the new one, never half of one."""
    path.parent.mkdir(parents=True, exist_ok=True)
    new = path.with_suffix('.new')
    new.write_text(json.dumps(tables, ensure_ascii=False, indent=0), encoding='utf-8')
    new.replace(path)
